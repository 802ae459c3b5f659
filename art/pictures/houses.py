"""Room pictures: the furniture of a room on a small plinth, without walls.  blender -b -P houses.py -- OUT [name ...]
The rooms are those of the ship chapter. `keep` cuts out the part from x0 to x1; a few lines add what the missing walls held up."""
import os, sys
sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '../ship'))
import rooms, kit
from rooms import *

def plinth(x0, x1, hue, y0=2.45):
    """Floor under the things, in the colour of the room; it also joins them into one shape when the game tints it black."""
    group('body')
    x, w, y, d = (x0+x1)/2, x1-x0, (y0+4.25)/2, 4.25-y0
    box((x, y, .02), (w, d, .36), mix(hue, INK, .35), .1)
    box((x, y, .17), (w-.16, d-.16, .08), mix(hue, CREAM, .35), .03)
    lamps.append(((x-2.2, -.6, 4.6), C('#ffe2b8'), 460, .8))      # warm from the left, cool from the right
    lamps.append(((x+3.2, .2, 2.6), C('#a9d4ff'), 150, .8))

def only(test):
    """Keeps the faces whose corners and top pass the test."""
    for d in kit.groups.values():
        ok = [test([d.v[i] for i in f]) for f in d.f]
        for k in ('f', 'col', 'emi', 'flat'): setattr(d, k, [q for q, o in zip(getattr(d, k), ok) if o])
    kit.glows.clear()
def within(f, x0, x1, y0, y1, z0, z1): return all(x0 <= x <= x1 and y0 <= y <= y1 and z0 <= z <= z1 for x, y, z in f)
def keep(x0, x1, z1=9, y1=9, rug=.23): only(lambda f: within(f, x0, x1, -9, y1, -9, z1) and max(v[2] for v in f) > rug)
def drop(*box): only(lambda f: not within(f, *box))

def post(x, z=3.6, col=INK, y=3.5): box((x, y, z/2), (.2, .2, z), col, .04)

def dynamo(): power(1); keep(-2.1, 2.5, 3.62); plinth(-2.3, 2.7, '#eba62f')
def galley(): kitchen(1); keep(-2.1, 2.8, 3.75); drop(-9, 9, 2.5, 2.68, 2, 4); plinth(-2.2, 2.9, '#8fb552')
def still(): water(1); keep(-2.6, 2.6); plinth(-2.6, 2.6, '#2f9fb5')
def scrap(): recovery(1); keep(-2.9, 2.55); drop(2.28, 9, 0, 3.4, .28, 1.1); post(-2.75); post(2.4); plinth(-2.95, 2.65, '#cb6a45')
def cabins():
    living(1); keep(-2.62, 2.6, 9, 4.05); box((-1.35, 4.15, 1.9), (2.6, .08, 3.4), '#f6d3a6', 0)
    for z in (.2, 1.95):                                           # the beds' missing tops and sides
        box((-1.35, 3.45, z+1.7), (2.6, 1.45, .12), '#dd8f92', .04); [box((x, 3.45, z+.83), (.1, 1.45, 1.66), '#dd8f92', .03) for x in (-2.62, -.08)]
    plinth(-2.75, 2.55, '#dd8f92')
def lift():
    elevator(1); keep(-1.66, 1.66, 3.3, rug=0); hue = '#d8c08a'
    for d in [kit.groups['doorL'], kit.groups['doorR']]: d.v = [(x*.93+(-.62 if d is kit.groups['doorL'] else .62), y-.35, z) for x, y, z in d.v]
    drop(-9, 9, 3.8, 4.2, 2.76, 3); group('body')
    A, B = [q[1:]+q[:1] for q in (arch(4.5, 3.75, 0, .2, 12), arch(3.1, 3.0, 0, .2, 12))]
    for a, b, c, d in zip(A, A[1:], B, B[1:]): extrude([a, b, d, c], 3.55, 4.2, hue)
    pipe([(p[0], 3.5, p[1]) for p in B], .1, BRASS, 8, .02, False)
    cyl((0, 3.5, 3.52), .3, .12, CREAM, 'Y', 16, .02); box((.03, 3.4, 3.56), (.07, .05, .3), '#c0392b', 0, rot=('Y', -40))
    lamps.append(((0, 5, 2.4), C('#ffc98a'), 60, .3)); plinth(-2.6, 2.6, hue, 2.7)
def helm(): bridge(2); keep(-2.45, 2.2, 3.4, 3.6); plinth(-2.6, 2.4, '#4f7fc4')
def muster():
    armoury(2); keep(-5.2, -.2, 3.4, 4.5); box((-2.7, 4.2, 2.75), (5.2, .1, 1.25), '#8d2f3a', .05); [post(x, 3.3, '#7a4f35', 4.2) for x in (-5.25, -.12)]
    plinth(-5.45, 0, '#b8434f')
def boiler(): engine(2); keep(-4.5, 1.05, 3.62, 3.88); plinth(-4.6, 1.2, '#8f93b5')
def drill():
    training(2); keep(-.1, 3.6, 3.72); [post(x, 3.7, '#7a4f35', 3.1) for x in (-.35, 1.05)]; box((.35, 3.1, 3.66), (1.7, .24, .2), '#7a4f35', .04)
    plinth(-.7, 3.8, '#b85a92')
def reading(): library(2); keep(-.2, 4.22, 3.7, 4.15); plinth(-.3, 4.3, '#4f9473')
def workshop(): research(2); keep(-1.7, 5, 3.7); plinth(-1.7, 4.6, '#8069c6')

ALL = dict(House_101=lift, House_102=helm, House_103=muster, House_104=boiler, House_105=drill, House_106=reading, House_107=workshop,
           House_200=dynamo, House_300=galley, House_400=still, House_500=scrap, House_600=cabins)

rooms.shell = lambda *a, **k: None
out, *which = sys.argv[sys.argv.index('--')+1:]
for name in which or ALL:
    kit.reset(); ALL[name](); kit.export(f'{out}/{name}.glb', 128)
