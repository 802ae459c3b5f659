"""The charts of the five regions.  charts.py OUT [region ...]
Every place stands on an islet of its own, with a small drawing of what gave it its name. The templates of the screens say where the places are."""
import math, os, random, re, sys
from shapely.geometry import Polygon
from shapely.ops import unary_union as union
from pen import *

HERE = os.path.dirname(os.path.abspath(__file__))
EDGE = 12                                         # of the window around the chart: the templates count from the window's corner
SHORE = 21                                        # from the middle of a place's sign up to the foot of its drawing
CREAM, SIGNAL, BUOY, FLAG, GREEN, KELP, WOOD, OAK, BRASS, STONE, SLATE, ROOF, LIT = \
    '#f3e6c8', '#ffc532', '#e4503c', '#2f86c9', '#49b874', '#2a7f52', '#b9743a', '#8a5228', '#e0a542', '#9fb2be', '#4d6474', '#d2603f', '#ffdf80'

# ---- Things that many places have. They stand on 0,0 and are drawn upwards.
def pane(s, x, y, w=6, h=8, lit=True):
    s.box(x, y, w, h, LIT if lit else '#27485a', width=1.1, shade=0)
    if lit: s.shine(x+w/2, y+h/2, 20)

def house(s, x=0, w=30, h=32, wall='#e9a877', roof=ROOF, top='peak', panes=2, lit=True):
    if top == 'steps': s.draw(f'M{x-w/2} 0V{-h}H{x-w*.3}V{-h-8}H{x-w*.12}V{-h-15}H{x+w*.12}V{-h-8}H{x+w*.3}V{-h}H{x+w/2}V0Z', wall)
    elif top == 'round': s.draw(f'M{x-w/2} 0V{-h}C{x-w/2} {-h-17} {x+w/2} {-h-17} {x+w/2} {-h}V0Z', wall)
    else:
        s.box(x-w/2, -h, w, h, wall)
        s.draw(f'M{x-w/2-4} {-h}L{x-w*.1} {-h-w*.62}L{x+w*.1} {-h-w*.62}L{x+w/2+4} {-h}Z', roof)
    for i in range(panes): pane(s, x-w/2+(i+.5)*w/panes-3, -h+6, lit=lit and (i+int(x)) % 3 != 1)

def door(s, x, w=9, h=15, colour=OAK): s.draw(f'M{x-w/2} 0V{-h+w/2}A{w/2} {w/2} 0 0 1 {x+w/2} {-h+w/2}V0Z', colour, 1.2, 0)

def barrel(s, x, y=0, size=1):
    with s.at(x, y, size):
        s.draw('M-8 0C-11 -6 -11 -13 -8 -19H8C11 -13 11 -6 8 0Z', WOOD, 1.5)
        s.line('M-9.6 -5H9.6 M-9.6 -14H9.6', 1.6, '#2e3f4a')

def crate(s, x, y=0, w=17, colour=WOOD):
    s.box(x-w/2, y-w*.8, w, w*.8, colour, width=1.4)
    s.line(f'M{x-w/2} {y-w*.8}L{x+w/2} {y}', 1)

def boat(s, x, y, size=1, hull=BUOY, sail=CREAM, flip=False):
    with s.at(x, y, size, flip=flip):
        s.draw('M2 -8V-45L28 -12H2Z', sail)
        s.draw('M-3 -10V-38L-18 -12Z', mix(sail, BUOY, .3))
        s.line('M0 -6V-48')
        s.draw('M-26 -8H30L22 5H-18Z', hull)
        foam(s, 0, 6, 62)

def foam(s, x, y, w, colour='#fff5dc'):
    """Water moves around what stands in it."""
    s.line(f'M{x-w/2} {y}Q{x-w/4} {y+4} {x} {y}Q{x+w/4} {y+4} {x+w/2} {y} M{x-w/4} {y+6}Q{x} {y+9} {x+w/4} {y+6}', 1.5, colour)

def reeds(s, x, y=0, n=6, size=1, seed=1):
    r = random.Random(seed)
    with s.at(x, y, size):
        for i in range(n):
            a, h = (i-n/2+.5)*5+r.uniform(-1, 1), r.uniform(28, 48)
            lean = a*.4+r.uniform(-4, 4)
            s.line(f'M{a} 0Q{a} {-h/2} {a+lean} {-h}', 2.3, '#4c6b2f')
            s.line(f'M{a+3} 0Q{a+4} {-h*.3} {a+lean+9} {-h*.55}', 2.1, '#7d943f')
            if i % 2 == 0:
                s.line(f'M{a+lean*.92} {-h+2}L{a+lean*1.1} {-h-9}', 5, '#33210f'); s.line(f'M{a+lean*.92} {-h+2}L{a+lean*1.1} {-h-9}', 3.3, '#96552a')

def palm(s, x, y=0, size=1, lean=6):
    with s.at(x, y, size):
        s.line(f'M0 0Q{lean*.2} -22 {lean} -42', 6, INK); s.line(f'M0 0Q{lean*.2} -22 {lean} -42', 3.4, WOOD)
        for dx, dy in ((-24, 6), (-20, -9), (-6, -18), (12, -17), (23, -6), (22, 9)):
            s.draw(f'M{lean} -42Q{lean+dx*.5} {-42+dy-10} {lean+dx} {-42+dy}Q{lean+dx*.45} {-42+dy+1} {lean} -42Z', KELP if dx < 0 else '#3b9a5f', 1.3, 0)

def dome(s, x, w, h, glass='#a9e0b4', ribs=4, base=7):
    s.draw(f'M{x-w/2} 0V{-h*.4}C{x-w/2} {-h*1.08} {x+w/2} {-h*1.08} {x+w/2} {-h*.4}V0Z', glass, 1.8, 3)
    s.shine(x, -h*.4, w*.8, '#ffe9a0', .33)
    for i in range(1, ribs):
        k = (i/ribs*2-1)
        s.line(f'M{x+k*w/2} 0V{-h*.4}Q{x+k*w/2} {-h*.8} {x} {-h*.9}', 1.5, '#fffbe8')
    s.line(f'M{x-w/2} {-h*.4}H{x+w/2}', 1.5, '#fffbe8')
    s.box(x-w/2-3, -base, w+6, base, CREAM, width=1.5)

def beacon(s, x, y, h=40, a=BUOY, b=CREAM):
    """A buoy with its lamp."""
    with s.at(x, y):
        s.draw(f'M-11 0L-4 {-h}H4L11 0Z', a)
        s.wash(f'M-8.600 {-h*.32}L-6.300 {-h*.64}H6.300L8.600 {-h*.32}Z', b)
        s.line(f'M-11 0L-4 {-h}H4L11 0Z')
        s.disc(0, -h-5, 5, LIT, width=1.4, shade=0); s.shine(0, -h-5, 26)
        s.draw('M-17 0H17L12 6H-12Z', SLATE); foam(s, 0, 8, 46)

def bell(s, x, y, size=1, colour=BRASS, turn=0):
    with s.at(x, y, size, turn):
        s.draw('M-4 -46A5 5 0 0 1 4 -46V-40H-4Z', colour, 1.5, 0)
        s.disc(0, -3, 5, OAK)
        s.draw('M-24 -4C-14 -12 -19 -42 0 -42C19 -42 14 -12 24 -4Z', colour, 1.9, 4)
        s.line('M-17.500 -12H17.500', 1.4)

def wheel(s, x, y, r, colour='#d8834a'):
    for i in range(8):
        a = i*math.pi/4
        for w, c in ((r*.17+2.6, INK), (r*.17, colour)): s.line(f'M{x} {y}L{x+r*1.22*math.cos(a)} {y+r*1.22*math.sin(a)}', w, c)
    for w, c in ((r*.24+3, INK), (r*.24, colour), (r*.05, '#ffd9a0')):
        s.line(f'M{x-r*.86} {y}A{r*.86} {r*.86} 0 0 1 {x+r*.86} {y}A{r*.86} {r*.86} 0 0 1 {x-r*.86} {y}', w, c)
    s.disc(x, y, r*.24, BRASS)

def chain(s, points):
    for i, (x, y) in enumerate(points):
        s.line(f'M{x-3.4} {y}A3.400 2.500 0 0 1 {x+3.4} {y}A3.400 2.500 0 0 1 {x-3.4} {y}' if i % 2 else f'M{x-1} {y-3}V{y+3}', 1.9, INK)

def crane(s, x=0, h=62, reach=38, colour='#e0a542', load=True):
    for w, c in ((8.5, INK), (5.2, colour)): s.line(f'M{x} 0V{-h}L{x+reach} {-h-12} M{x-16} {-h+8}L{x} {-h}', w, c)
    s.line(f'M{x} {-h*.55}L{x+reach*.55} {-h-5}', 2)
    s.line(f'M{x+reach} {-h-12}V{-h+14}', 1.3)
    s.box(x-20, -h+4, 11, 12, SLATE, width=1.4)
    if load: crate(s, x+reach, -h+28, 17, BUOY)

def fish(s, x, y, size=1, colour='#f0a06a', flip=False):
    with s.at(x, y, size, flip=flip):
        s.draw('M12 0L22 -7V7Z', colour, 1.4, 0); s.draw('M-16 0Q-2 -11 14 0Q-2 11 -16 0Z', colour, 1.5); s.disc(-9, -1.500, 1.3, INK, width=0, shade=0)

def lamps(s, x0, y0, x1, y1, n, sag=14):
    """Lights on a rope."""
    at = lambda t: (x0+(x1-x0)*t, y0+(y1-y0)*t+sag*4*t*(1-t))
    s.line([at(i/20) for i in range(21)], 1.2)
    for i in range(1, n+1):
        x, y = at(i/(n+1))
        s.disc(x, y+4, 3.3, (SIGNAL, '#ff9a5a', LIT)[i % 3], width=1.2, shade=0); s.shine(x, y+4, 17)

def seal(s, x, y=0, size=1, colour='#6d8394', flip=False):
    with s.at(x, y, size, flip=flip):
        s.draw('M-28 0C-34 -8 -30 -10 -24 -5C-10 -14 0 -14 6 -26C8 -34 22 -34 23 -25C24 -12 20 -2 12 0Z', colour)
        s.disc(17, -26, 1.4, INK, width=0, shade=0); s.line('M22 -23L30 -25 M22 -22L30 -20', .9); s.draw('M6 -4L0 3H12Z', colour, 1.3, 0)

def rose(s, x, y, r, tone):
    """The compass."""
    s.disc(x, y, r, PAPER, width=2, shade=0); s.disc(x, y, r*.82, mix(PAPER, tone, .16), width=1, shade=0)
    for i in range(32):
        s.line(f'M{x+r*.84*math.cos(i*math.pi/16)} {y+r*.84*math.sin(i*math.pi/16)}L{x+r*.95*math.cos(i*math.pi/16)} {y+r*.95*math.sin(i*math.pi/16)}', .9)
    for far, odd in ((.62, 1), (1.16, 0)):
        for i in range(4):
            a = (i+odd/2)*math.pi/2-math.pi/2
            tip, l, k = [(x+d*math.cos(b), y+d*math.sin(b)) for d, b in ((r*far, a), (r*.2, a-math.pi/4), (r*.2, a+math.pi/4))]
            s.wash([(x, y), l, tip], PAPER if odd else (BUOY if i == 0 else CREAM)); s.wash([(x, y), k, tip], SLATE if odd else INK)
            s.line([l, tip, k], 1.2)
    s.disc(x, y, r*.1, SIGNAL, width=1.3, shade=0)

def serpent(s, x, y, size=1, colour='#4fa58c', flip=False):
    """Every honest chart has one."""
    with s.at(x, y, size, flip=flip):
        for dx, r in ((68, 9), (42, 14), (10, 18)):
            s.draw(f'M{dx-r} 0C{dx-r} {-r*2.1} {dx+r} {-r*2.1} {dx+r} 0H{dx+r*.45}C{dx+r*.4} {-r*.95} {dx-r*.4} {-r*.95} {dx-r*.45} 0Z', colour)
            for k in (-.5, 0, .5): s.draw(f'M{dx+k*r-3} {-r*1.5+abs(k)*r*.42}L{dx+k*r} {-r*1.5-6+abs(k)*r*.42}L{dx+k*r+3} {-r*1.5+abs(k)*r*.42}Z', BUOY, 1, 0)
            foam(s, dx, 2, r*3)
        s.draw('M86 0L94 -16L98 -9L106 -11L95 0Z', colour)
        s.draw('M-32 0C-36 -24 -28 -34 -32 -44C-44 -42 -56 -40 -58 -47C-58 -56 -44 -62 -32 -60C-14 -58 -14 -40 -16 -28C-17 -16 -18 -8 -16 0Z', colour)
        s.disc(-36, -52, 4, PAPER, width=1.3, shade=0); s.disc(-37.500, -52, 1.7, INK, width=0, shade=0)
        s.line('M-57 -47Q-48 -44 -42 -48', 1.3); s.line('M-24 -60L-20 -69 M-30 -61L-29 -70', 1.8)
        foam(s, -24, 2, 40)

def whale(s, x, y, size=1, colour='#5b7fa8', flip=False):
    with s.at(x, y, size, flip=flip):
        s.draw('M-44 0C-46 -26 -18 -34 6 -28C26 -24 32 -10 44 -16C40 -26 46 -32 52 -34C54 -28 56 -26 64 -28C62 -18 56 -10 46 0Z', colour, shade=3)
        s.disc(-30, -10, 1.7, INK, width=0, shade=0); s.line('M-43 -4Q-34 0 -24 -5', 1.3)
        s.line('M-14 -33Q-15 -46 -24 -48 M-14 -33Q-13 -46 -4 -48 M-14 -34V-46', 2.2, '#fff5dc'); foam(s, 0, 3, 96)

def flotsam(s):
    """The roof of a drowned house."""
    s.draw('M-20 0L-12 -17H10L20 0Z', ROOF); s.box(3, -26, 7, 13, '#b9855a', width=1.4); s.line('M-15 -9H13', 1.1); foam(s, 0, 2, 50)
def lilies(s):
    for x, y, r in ((-12, 0, 9), (8, -5, 10), (10, 8, 7)): s.draw(f'M{x} {y}L{x+r} {y-2}A{r} {r*.5} 0 1 1 {x+r*.7} {y-r*.38}Z', '#5f9a4a', 1.4, 1.5)
    s.draw('M-15 -3L-21 -11L-14 -10L-12 -17L-9 -10L-3 -11L-9 -3Z', '#ffc0d0', 1.3, 0)
def thicket(s): reeds(s, 0, 0, 5, .85, 4); foam(s, 0, 2, 36, '#f3efc6')
def sandbar(s): s.oval(0, 0, 25, 6.500, '#f3dcae', shade=1.5); s.draw('M3 -1L7 -10L11 -1L20 -2L13 3H1L-5 -2Z', '#f08a5a', 1.3, 0)
def skerry(s):
    s.draw('M-20 2L-13 -11L-4 -15L6 -9L13 -12L20 2Z', '#7891a8'); s.line('M3 -10V-25', 2); s.disc(3, -28, 4.4, LIT, width=1.4, shade=0); s.shine(3, -28, 44)
    foam(s, 0, 3, 50, '#bfe0e4')
def bottle(s):
    """Somebody wrote."""
    with s.at(0, 0, 1, 62):
        s.draw('M-6 0V-18Q-6 -23 -2.500 -25V-33H2.500V-25Q6 -23 6 -18V0Z', '#a9dcc0', 1.5); s.draw('M-3 -3V-17H3V-3Z', PAPER, 1, 0)
        s.box(-2.500, -37, 5, 5, WOOD, width=1.2, shade=0)
    foam(s, 12, 5, 44)
def cow(s):
    """She has been here for a while."""
    s.line('M-11 -14V0 M-6 -14V0 M7 -14V0 M12 -14V0', 3.2); s.draw('M-16 -25Q0 -30 15 -25L16 -12Q0 -7 -15 -12Z', '#fffaf0')
    s.draw('M-8 -26Q0 -29 3 -22Q-3 -16 -9 -20Z', INK, 0, 0); s.draw('M8 -16Q14 -18 15 -12Q9 -10 8 -16Z', INK, 0, 0)
    s.draw('M13 -33H25L24 -20Q19 -16 14 -20Z', '#fffaf0', 1.5, 0); s.draw('M14.500 -24H24L23 -19Q19 -16 15 -19Z', '#ffb0a8', 1, 0)
    s.disc(17, -28, 1.1, INK, width=0, shade=0); s.disc(22, -28, 1.1, INK, width=0, shade=0); s.line('M13 -33L8 -36 M25 -33L30 -36', 2.4)
    s.line('M-16 -24Q-23 -20 -20 -12', 1.6); s.box(-27, -1, 54, 6, WOOD, width=1.6, shade=0); s.line('M-9 -1V5 M9 -1V5', 1.1); foam(s, 0, 7, 70, '#f3efc6')
def flamingo(s):
    s.line('M-1 -22V2 M5 -22L11 -11L4 -7', 1.9, '#d9587a'); s.draw('M-14 -26Q-10 -38 4 -36Q14 -34 12 -26Q4 -17 -14 -26Z', '#ff8fa8')
    for w, c in ((6.4, INK), (3.4, '#ff8fa8')): s.line('M9 -32Q24 -38 14 -48Q7 -56 14 -61', w, c)
    s.disc(15, -62, 4.6, '#ff8fa8', width=1.5, shade=0); s.draw('M19 -64L25 -60L20 -57Z', INK, 1, 0); s.disc(15, -63, 1, INK, width=0, shade=0)
    foam(s, 2, 3, 34)
def octopus(s):
    """It lights the way, and has brought tea."""
    for d in ('M-14 -6Q-36 -6 -36 -26Q-36 -38 -28 -38', 'M14 -6Q36 -4 38 -22Q38 -30 32 -32', 'M-8 -4Q-22 8 -34 2', 'M8 -4Q22 8 34 2'):
        s.line(d, 8.400); s.line(d, 5, '#d9704e')
    s.draw('M-19 0Q-14 -12 -20 -24C-24 -52 24 -52 20 -24Q14 -12 19 0Z', '#e4855a', shade=4)
    for x in (-7, 7): s.disc(x, -22, 5, PAPER, width=1.4, shade=0); s.disc(x+1.2, -21, 2, INK, width=0, shade=0)
    s.line('M-5 -11Q0 -7 5 -11', 1.5); s.draw('M-33 -52H-23L-21 -38H-35Z', LIT, 1.5, 0); s.line('M-28 -52V-57', 2); s.shine(-28, -45, 50)
    s.draw('M25 -44H40Q40 -32 32.500 -32Q25 -32 25 -44Z', CREAM, 1.5, 0); s.line('M30 -48Q27 -52 30 -56 M35 -48Q32 -52 35 -56', 1.3, '#dbe8ea')
    foam(s, 0, 6, 86, '#bfe0e4')

# ---- The five regions: what stands at each place, in the order of their numbers
def anchor(s, x, y=0, size=1, turn=0):
    with s.at(x, y, size, turn):
        for w, c in ((8, INK), (4.8, STONE)): s.line('M0 -6V-44 M-12 -36H12 M-20 -18Q-16 -3 0 -3Q16 -3 20 -18', w, c)
        s.draw('M-26 -15L-20 -26L-13 -15Z', STONE, 1.4, 0); s.draw('M26 -15L20 -26L13 -15Z', STONE, 1.4, 0); s.disc(0, -49, 5, STONE)

def ferry_steps(s):
    for i in range(5): s.box(-34+i*11, -8-i*8, 60-i*11, 9, mix(CREAM, STONE, i*.1), width=1.4)
    s.line('M20 -40V-66', 2.6); s.disc(20, -69, 6, LIT, width=1.5, shade=0); s.shine(20, -69, 36)
def fish_market(s):
    s.box(-34, -34, 68, 34, '#c9794b'); s.box(-28, -16, 56, 7, CREAM, width=1.3); fish(s, -13, -21, .8); fish(s, 13, -21, .8, '#8fc7d8', True)
    for i in range(8): s.draw(f'M{-40+i*10} -34L{-34+i*8.5} -52H{-25.5+i*8.5}L{-30+i*10} -34A5 5 0 0 1 {-40+i*10} -34Z', BUOY if i % 2 else CREAM, 1.4, 0)
def rope_street(s):
    house(s, -22, 30, 34, '#7fa9b5', top='steps'); house(s, 18, 34, 28, '#efb27f')
    for i, w in enumerate((17, 15, 12)): s.oval(40, -4-i*6, w, 5, '#e3bd78', width=1.5)
def dry_dock(s):
    s.line('M-32 0L-20 -16 M32 0L20 -16 M-8 0V-12 M10 0V-12', 3.4, OAK)
    s.draw('M-42 -36H44L32 -12H-28Z', BUOY, shade=3); s.draw('M-42 -36H44L42.500 -31H-39Z', CREAM, 1.2, 0); s.box(-6, -52, 26, 16, CREAM); pane(s, -1, -48)
    pane(s, 9, -48); s.box(-18, -58, 9, 22, FLAG)
def lantern_row(s):
    for x, h, c in ((-36, 54, SIGNAL), (-4, 62, '#ff9a5a'), (28, 52, SIGNAL)):
        s.line(f'M{x} 0V{-h}Q{x+2} {-h-6} {x+12} {-h-3}', 2.8); s.draw(f'M{x+6} {-h}H{x+18}L{x+20} {-h+14}H{x+4}Z', c, 1.5, 0); s.shine(x+12, -h+7, 42)
    s.box(-46, -5, 92, 6, STONE, width=1.4)
def customs_house(s):
    s.box(-36, -36, 72, 36, CREAM)
    for x in (-27, -9, 9, 27): s.box(x-3.5, -33, 7, 30, '#fff6e0', width=1.2, shade=0)
    s.draw('M-42 -36L0 -58L42 -36Z', '#4e8f96'); s.disc(0, -43, 5, SIGNAL, width=1.3, shade=0); s.line('M0 -58V-80', 1.8)
    s.draw('M0 -80H20L15 -74L20 -67H0Z', BUOY, 1.4, 0)
def chandlers_yard(s): house(s, -20, 40, 28, '#5d95a0', panes=3); anchor(s, 25, 1, .86, 14); barrel(s, 48, 0, .9)
def coopers_bridge(s):
    s.draw('M-56 0V-16Q0 -50 56 -16V0H36Q32 -22 14 -22Q2 -22 0 0Q-2 -22 -14 -22Q-32 -22 -36 0Z', '#d99a6a', shade=3)
    s.line('M-52 -19Q0 -53 52 -19', 1.3); barrel(s, -14, -34, .85); barrel(s, 8, -34, .85); barrel(s, -3, -49, .8)
def crane_quay(s): s.box(-50, -7, 100, 8, STONE, width=1.5); crane(s, -14, 64, 42); crate(s, -40, -7); crate(s, 10, -7, 15, FLAG)
def old_crane(s):
    s.box(-46, -9, 92, 10, SLATE)
    with s.at(0, -8): crane(s, 10, 78, -46, BUOY, False)
    s.draw('M-10 -62H30V-34H-10Z', '#c8452f', shade=3); s.disc(2, -50, 6, LIT, shade=0, width=1.5); s.disc(19, -50, 6, LIT, shade=0, width=1.5)
    s.shine(10, -50, 40)
    s.disc(1, -49, 2, INK, width=0, shade=0); s.disc(18, -49, 2, INK, width=0, shade=0); s.line('M-5 -59L6 -56 M26 -59L15 -56', 2.2)
    s.line('M4 -39Q10 -42 17 -39', 1.6); s.line('M-36 -79A6 6 0 1 0 -30 -70', 3)
def arcade(s):
    s.draw('M-48 0V-40L-40 -48H40L48 -40V0Z', '#5f93a0', shade=3)
    for x in (-31, 0, 31): s.draw(f'M{x-11} 0V-20A11 11 0 0 1 {x+11} -20V0Z', LIT, 1.5, 0); s.shine(x, -12, 34)
    s.wash('M-56 -9Q-28 -13 0 -9Q28 -5 56 -9V8H-56Z', '#3f8791', .72); s.line('M-56 -9Q-28 -13 0 -9Q28 -5 56 -9', 1.6, '#fff5dc'); fish(s, 6, 0, .6)

def clock_tower(s):
    house(s, -92, 38, 48, '#4f8794', top='steps'); house(s, -56, 34, 36, '#e9a877'); house(s, 92, 40, 42, '#efb27f')
    house(s, 56, 34, 52, '#3f7685', top='round')
    s.box(-30, -128, 60, 128, '#e0c9a2', shade=5); s.draw('M-38 -128L-8 -174H8L38 -128Z', ROOF, shade=5); s.line('M0 -174V-190', 2)
    s.draw('M0 -190L14 -185L0 -180Z', SIGNAL, 1.3, 0)
    s.disc(0, -98, 22, LIT, width=2.4, shade=0); s.shine(0, -98, 80, strength=.75)
    for i in range(12):
        s.line(f'M{17*math.cos(i*math.pi/6)} {-98+17*math.sin(i*math.pi/6)}L{19*math.cos(i*math.pi/6)} {-98+19*math.sin(i*math.pi/6)}', 1.8, ROOF)
    s.line('M0 -98L6 -112 M0 -98L-12 -93', 2.8); door(s, 0, 18, 28); pane(s, -18, -62, 8, 13); pane(s, 10, -62, 8, 13)
    lamps(s, -37, -126, -93, -64, 4, 9); lamps(s, 37, -126, 93, -69, 4, 9)

def salt_gate(s):
    for x, h in ((-40, 20), (42, 16)): s.draw(f'M{x-20} 0Q{x-5} {-h*1.5} {x} {-h*1.4}Q{x+8} {-h*1.4} {x+20} 0Z', '#fffaf0')
    for x in (-18, 18): s.box(x-5, -52, 10, 52, WOOD)
    s.box(-32, -58, 64, 9, OAK); s.box(-12, -34, 24, 30, '#d3a05e', width=1.4); s.line('M-12 -34L12 -4', 1.2)
def duckboards(s):
    for i in range(8): s.box(-50+i*12, -8-(i % 2)*1.5, 10, 6, '#d0975a', width=1.2, shade=0)
    s.line('M-40 -2V6 M0 -2V6 M38 -2V6', 2.6, OAK)
    s.draw('M-14 -12C-24 -14 -24 -24 -14 -24C-4 -26 2 -22 6 -30C2 -42 20 -44 20 -32C20 -20 14 -11 4 -10Z', CREAM)
    s.draw('M20 -34L30 -31L20 -28Z', SIGNAL, 1.2, 0); s.disc(14, -34, 1.5, INK, width=0, shade=0); s.line('M-15 -19Q-8 -10 0 -18', 1.4)
def long_ditch(s):
    reeds(s, -34, 0, 5, 1, 3); reeds(s, 38, 0, 4, .9, 5)
    s.draw('M-26 -14H34L26 -2H-18Z', '#7c9a4e'); s.line('M20 -8L34 -52', 2.6, OAK); s.disc(2, -22, 5, CREAM, width=1.3)
    s.draw('M-5 -14Q2 -22 9 -14Z', BUOY, 1.3, 0)
def pump_four(s):
    s.box(-12, -46, 24, 46, '#3f8f86', shade=3); s.draw('M-15 -46Q0 -62 15 -46Z', BRASS); s.line('M10 -40Q36 -52 40 -28', 5.4)
    s.line('M10 -40Q36 -52 40 -28', 2.6, BUOY)
    s.draw('M-12 -34H-30V-26H-24V-28H-12Z', BRASS, 1.5, 0); s.line('M3 -30V-12 M3 -30L-6 -17H7', 2.4, CREAM)
    s.draw('M-38 -12H-20L-22 0H-36Z', STONE, 1.4, 0); s.line('M-28 -25V-13', 2.2, '#7cc8e0')
def eel_cottage(s):
    s.box(-28, -24, 50, 24, '#f0dcae'); door(s, -4); pane(s, -23, -18); pane(s, 9, -18)
    s.draw('M-38 -22Q-26 -52 -8 -52H4Q22 -50 32 -22Q-2 -28 -38 -22Z', '#c99a48', shade=4); s.line('M-22 -42L-26 -30 M-6 -46V-32 M10 -44L14 -31', 1.1, OAK)
    s.line('M42 0V-44', 2.2); s.line('M36 -40C52 -48 52 -30 42 -30C32 -29 36 -16 50 -21', 5.2)
    s.line('M36 -40C52 -48 52 -30 42 -30C32 -29 36 -16 50 -21', 2.7, '#6f9f56')
def peat_landing(s):
    for r, n in enumerate((5, 4, 3)):
        for i in range(n): s.box(-46+i*13+r*6.5, -9-r*9, 12, 9, '#7a4c2c', width=1.3, shade=1)
    s.line('M30 0V-50', 2.4); s.draw('M30 -50L50 -44L30 -36Z', GREEN, 1.3, 0); s.box(20, -5, 32, 6, WOOD, width=1.3)
def herons_elbow(s):
    reeds(s, -36, 0, 5, .9, 8); s.line('M4 -24V0 M12 -26L15 -13L10 0', 2.1, '#c97a2e')
    s.draw('M-16 -26Q-4 -44 14 -38C24 -40 12 -54 18 -62C24 -70 36 -66 34 -58C26 -58 28 -48 26 -40C24 -26 4 -18 -16 -26Z', '#a9c3cd', shade=3)
    s.draw('M33 -63L52 -57L33 -56Z', SIGNAL, 1.3, 0); s.disc(28, -61, 1.5, INK, width=0, shade=0); s.line('M22 -66L8 -70', 2)
def sails(s, x, y, r, turn=20):
    for i in range(4):
        with s.at(x, y, 1, turn+i*90):
            s.box(2, -r, r*.28, r*.78, CREAM, width=1.4, shade=0); s.line(f'M0 0V{-r}', 2.4, OAK)
            for k in (.4, .6, .8): s.line(f'M2 {-r*k}H{2+r*.28}', 1, OAK)
    s.disc(x, y, 4, BUOY, width=1.5, shade=0)
def low_mill(s): s.draw('M-20 0L-13 -40H13L20 0Z', '#f0dcae', shade=4); s.draw('M-16 -40Q0 -60 16 -40Z', ROOF); door(s, 0, 11, 17); sails(s, 0, -42, 32, 28)
def sailmakers_dyke(s):
    s.line('M-40 0V-58 M40 0V-58 M-40 -54Q0 -48 40 -54', 2.4)
    s.draw('M-30 -53Q0 -48 28 -53L22 -8Q0 -14 -24 -8Z', ROOF, shade=3); s.draw('M-14 -40L0 -38L-1 -24L-15 -26Z', '#f0b95e', 1.2, 0)
    s.draw('M6 -28L16 -30L17 -19L8 -18Z', '#8fb9a4', 1.2, 0)
def walking_mill(s):
    for d in ('M-13 -30L-28 -16L-22 0H-34', 'M13 -30L26 -18L20 0H33'): s.line(d, 8.5); s.line(d, 5, WOOD)
    s.draw('M-26 -26L-17 -74H17L26 -26Z', '#e7cf9c', shade=5); s.draw('M-21 -74Q0 -100 21 -74Z', '#4e8f6a', shade=3)
    for x in (-10, 10): s.disc(x, -48, 6, LIT, width=1.6, shade=0); s.disc(x+1, -47, 2, INK, width=0, shade=0)
    s.shine(0, -48, 44); s.line('M-8 -34Q0 -30 8 -34', 1.8); sails(s, 0, -76, 44, 12)
def sunken_farm(s):
    s.draw('M-44 0L-30 -34H22L38 0Z', '#c8573a', shade=4); s.line('M-34 -22H30 M-39 -11H34', 1.2); s.box(-20, -48, 11, 18, '#b9855a')
    s.draw('M2 0V-14A9 9 0 0 1 20 -14V0Z', LIT, 1.5, 0); s.shine(11, -10, 34)
    s.line('M20 -34V-58 M10 -50H30', 1.8); s.draw('M12 -58Q18 -70 24 -62L32 -68L28 -57Z', BUOY, 1.3, 0); foam(s, -2, 3, 104)

def barge(s):
    """The old sailing barge that rests in the reeds."""
    s.line('M-4 -20L8 -150', 5.5); s.line('M-4 -20L8 -150', 3, WOOD)
    s.draw('M6 -146L64 -128Q70 -74 54 -30L-2 -36Z', ROOF, shade=6); s.draw('M2 -138L-58 -34L-8 -34Z', '#e4855a', shade=4)
    s.draw('M22 -112L42 -108L39 -88L20 -91Z', '#f0b95e', 1.4, 0); s.draw('M36 -72L54 -72L52 -54L35 -55Z', '#8fb9a4', 1.4, 0)
    s.draw('M8 -62L24 -62L22 -48L7 -49Z', CREAM, 1.4, 0)
    s.draw('M-86 -32Q-60 -24 72 -28L90 -36Q88 -8 66 2H-56Q-78 -8 -86 -32Z', '#7d5a36', shade=4); s.line('M-78 -18Q0 -12 84 -20', 1.6, CREAM)
    s.box(36, -46, 28, 18, CREAM); pane(s, 41, -42); pane(s, 52, -42)
    for x, n in ((-76, 6), (-34, 5), (24, 5), (74, 6)): reeds(s, x, 10, n, .8, int(x)+99)

def tomato_lane(s):
    for x in (-36, -12, 12, 36):
        s.line(f'M{x} 0V-50', 2.4, OAK); s.line(f'M{x} 0Q{x-9} -16 {x} -26Q{x+8} -36 {x} -46', 3, KELP)
        for dx, y in ((-7, -14), (7, -27), (-6, -39)): s.disc(x+dx, y, 5.4, BUOY, width=1.4, shade=1.4)
def glasshouse(s, w=88, h=26, glass='#a9e0b4'):
    s.draw(f'M{-w/2} 0V{-h}L{-w/2+12} {-h-18}H{w/2-12}L{w/2} {-h}V0Z', glass, shade=3); s.line(f'M{-w/2} {-h}H{w/2}', 1.6, '#fffbe8')
    for i in range(1, 7): s.line(f'M{-w/2+i*w/7} 0V{-h}L{(-w/2+i*w/7)*.75} {-h-18}', 1.4, '#fffbe8')
    s.shine(0, -h*.6, w*.55, '#ffe9a0', .4)
def vinery(s):
    glasshouse(s)
    for x in (-26, 2, 28):
        for i, (dx, y) in enumerate(((-4, -20), (4, -20), (0, -14), (-4, -26), (4, -26), (0, -9))): s.disc(x+dx, y, 3.7, '#8a57a8', width=1.1, shade=0)
def boiler_house(s):
    s.box(-32, -30, 56, 30, '#c9694a', shade=3); s.box(26, -62, 14, 62, '#b55840', shade=3); s.box(23, -66, 20, 6, CREAM, width=1.4)
    door(s, -6, 20, 22, '#ff9a4a'); s.shine(-6, -10, 40, '#ff8a3a', .8)
    for x, y, r in ((36, -74, 6), (44, -84, 8), (56, -92, 6)): s.disc(x, y, r, '#fff0e6', width=1.4, shade=1.5)
def seed_library(s):
    s.box(-34, -44, 68, 44, '#a86f48', shade=3); s.draw('M-40 -44L-28 -56H28L40 -44Z', KELP)
    for r in range(3):
        for i in range(4):
            s.box(-30+i*15, -40+r*13, 13, 11, ('#e8c486', '#f0d9a6', '#d9a86a')[(r+i) % 3], width=1.1, shade=0)
            s.disc(-23.5+i*15, -34+r*13, 1.3, INK, width=0, shade=0)
    s.line('M0 -56V-68', 2.6, KELP); s.draw('M0 -66Q-16 -66 -15 -78Q-2 -78 0 -66Z', GREEN, 1.3, 0)
    s.draw('M0 -66Q16 -68 14 -80Q2 -78 0 -66Z', '#7cc85a', 1.3, 0)
def orchid_steps(s):
    for i in range(4): s.box(-42+i*11, -7-i*7, 50, 8, mix(CREAM, '#d9a0c0', i*.15), width=1.4)
    s.line('M26 -26Q34 -46 26 -62', 2.6, KELP)
    for x, y, k in ((26, -64, 1), (35, -46, .75)):
        with s.at(x, y, k):
            for a in range(5):
                with s.at(0, 0, 1, a*72): s.draw('M0 0Q-9 -8 0 -16Q9 -8 0 0Z', '#ff8fc0' if a % 2 else '#ffb8d8', 1.3, 0)
            s.disc(0, 1, 3.4, SIGNAL, width=1.2, shade=0)
def palm_court(s): dome(s, 0, 62, 62); palm(s, -2, -7, .82); palm(s, -44, 0, .8, -5); palm(s, 44, 0, .8)
def pot(s, x, y, w=16, colour='#d2734a'):
    s.draw(f'M{x-w*.42} {y-w*.72}H{x+w*.42}L{x+w*.3} {y}H{x-w*.3}Z', colour, 1.4, 1.5); s.box(x-w/2, y-w, w, w*.3, colour, width=1.4, shade=0)
def potting_shed(s):
    s.box(-30, -34, 44, 34, '#7fa77a'); s.line('M-19 -34V0 M-8 -34V0 M3 -34V0', 1.1); s.draw('M-38 -32L-10 -54H-4L22 -32Z', '#9a5a3a')
    pane(s, -14, -26, 12, 11)
    pot(s, 28, 0, 18); pot(s, 46, 0, 16); pot(s, 37, -17, 16)
def warm_canal(s):
    for w, c in ((13, INK), (9.5, '#d9824e')): s.line('M-46 0V-26Q-46 -36 -34 -36H8Q20 -36 20 -24V-12', w, c)
    s.box(12, -14, 17, 7, BRASS, width=1.4); s.line('M16 -4Q18 0 16 6 M22 -4Q24 0 22 6', 2.4, '#c9eef0'); s.line('M-22 -36V-48', 2.4)
    s.disc(-22, -52, 7, BUOY)
    for x in (2, 20, 38): s.line(f'M{x} -46Q{x-7} -53 {x} -60Q{x+7} -67 {x} -74', 2.6, '#fff3ea')
def long_pane(s):
    s.draw('M-50 -4L-40 -52H46L54 -4Z', '#c2ecda', shade=3); s.line('M-46 -22H51 M-43 -38H48 M-18 -4L-12 -52 M18 -4L18 -52', 1.5, '#fffbe8')
    s.line('M-30 -12L-14 -44 M-20 -12L-8 -36', 2.6, '#ffffff'); s.box(-54, -5, 112, 6, WOOD, width=1.4); s.shine(0, -28, 56, '#ffe9a0', .35)
def potting_throne(s):
    for x, y in ((-36, 0), (-18, 0), (0, 0), (18, 0), (36, 0), (-28, -17), (28, -17), (-30, -34), (30, -34), (-22, -52), (22, -52), (-9, -64), (9, -64)):
        pot(s, x, y, 19, ('#d2734a', '#e08a55', '#c25f3c')[(x+y) % 3])
    s.draw('M-18 -20H18V-54H-18Z', '#8e4a9a', shade=3); s.draw('M-22 -22H22V-10H-22Z', '#b566b8')
    s.draw('M-13 -82L-15 -98L-6 -90L0 -102L6 -90L15 -98L13 -82Z', SIGNAL, 1.7, 1.5); s.shine(0, -90, 34)
def winter_garden(s):
    dome(s, 0, 82, 56, '#bfe3f2', 5); s.line('M0 -12V-34 M-10 -17L10 -29 M-10 -29L10 -17', 2.4, '#ffffff'); palm(s, -24, -6, .55); palm(s, 24, -6, .55)
    s.wash('M-54 -10Q-27 -14 0 -10Q27 -6 54 -10V6H-54Z', '#6f8fb5', .6); s.line('M-54 -10Q-27 -14 0 -10Q27 -6 54 -10', 1.6, '#fff5dc')
def great_glass(s):
    for x in (-84, 84): dome(s, x, 66, 56, '#93d3a4')
    dome(s, 0, 124, 140, '#b9e8ae', 6, 10); palm(s, -30, -9, 1.3); palm(s, 28, -9, 1.25, -8); palm(s, 0, -9, 1.7, 3)
    for i in (-1, 0, 1): s.line(f'M{i*34} -10V-58Q{i*34} -104 0 -126', 1.8, '#fffbe8')
    s.line('M-62 -56H62 M-52 -90H52', 1.8, '#fffbe8'); s.draw('M-14 -128L-9 -146H9L14 -128Z', CREAM); s.line('M0 -146V-160', 2)
    s.draw('M-40 -34L-14 -28L-15 -22L-41 -28Z', '#c98a50', 1.2, 0); s.draw('M-40 -23L-15 -35L-12 -30L-38 -17Z', '#d9a060', 1.2, 0)

def first_buoy(s): beacon(s, 0, 0, 56)
def fog_lane(s):
    s.line('M-30 0V-50 M30 0V-50', 3); [s.disc(x, -53, 5, LIT, width=1.4, shade=0) for x in (-30, 30)]; s.shine(-30, -53, 36); s.shine(30, -53, 36)
    for x, y, w in ((-6, -26, 74), (10, -10, 86)):
        s.draw(f'M{x-w/2} {y+6}A8 8 0 0 1 {x-w/2+6} {y-6}Q{x-w*.2} {y-18} {x} {y-8}Q{x+w*.2} {y-16} {x+w/2-8} {y-6}A7 7 0 0 1 {x+w/2} {y+6}Z', '#fbf0ee')
def chapel_sands(s):
    s.box(-20, -30, 42, 30, CREAM); s.draw('M-26 -30L-14 -44H20L28 -30Z', '#7d84b5'); s.box(-34, -46, 18, 46, '#fff2d8')
    s.draw('M-38 -46L-25 -84L-12 -46Z', '#7d84b5', shade=3)
    s.draw('M-29 -18V-32A4 4 0 0 1 -21 -32V-18Z', LIT, 1.3, 0); s.shine(-25, -26, 28); pane(s, -4, -22); pane(s, 9, -22)
    s.draw('M-46 2Q-20 -14 0 -5Q22 -12 44 2Z', '#edd3a2', 1.4, 0)
def wreck_market(s):
    with s.at(0, 0, 1, -9): s.draw('M-48 -30H38L50 -40Q46 -8 26 4H-34Z', '#8a5a3a', shade=4); s.line('M-42 -18H44 M-38 -7H38', 1.2); s.line('M4 -30V-74', 3.6)
    for i in range(5): s.draw(f'M{-34+i*10} -36L{-28+i*8} -52H{-20+i*8}L{-24+i*10} -36Z', CREAM if i % 2 else '#8e6fc0', 1.3, 0)
    lamps(s, -8, -72, 46, -42, 3, 6)
def parliament(s):
    s.draw('M-56 2Q-50 -12 -20 -12Q0 -26 24 -14Q50 -12 58 2Z', '#8b93ad'); seal(s, -24, -8, .8, '#7a8fa5'); seal(s, 8, -18, .92, '#5f7488')
    seal(s, 40, -8, .74, '#93a5b5', True)
    s.box(14, -53, 15, 8, INK, width=1, shade=0); s.box(10, -46, 23, 3.4, INK, width=1, shade=0)
def anchor_field(s): anchor(s, -32, 2, .95, -12); anchor(s, 4, 2, 1.15, 6); anchor(s, 38, 2, .85, 18)
def quiet_mile(s):
    s.line('M-24 0V-58H24V0', 8); s.line('M-24 0V-58H24V0', 4.600, WOOD); bell(s, 0, -10, .9, '#7f9fc0')
    s.draw('M-20 -27Q0 -19 20 -27L21 -17Q0 -9 -21 -17Z', BUOY, 1.4, 0); s.draw('M10 -18L20 -16L16 3L8 1Z', BUOY, 1.3, 0)
def ringers_hut(s):
    s.box(-30, -28, 44, 28, '#d99a6a'); s.draw('M-38 -26L-8 -52L22 -26Z', '#5f6ea8'); door(s, -16); pane(s, -2, -20); s.line('M36 0V-54 M22 -54H50', 4.600)
    s.line('M36 0V-54 M22 -54H50', 2.2, WOOD); bell(s, 46, -27, .5); s.line('M46 -27V-14', 1.3)
def noon_rock(s):
    s.draw('M-44 2L-34 -24L-14 -30L0 -44L20 -36L32 -18L46 2Z', '#8b93ad', shade=5); s.oval(2, -44, 24, 8, CREAM); s.draw('M-2 -44L16 -45L2 -68Z', BRASS)
    s.disc(-34, -72, 8, LIT, shade=0); s.shine(-34, -72, 36)
    [s.line(f'M{-34+12*math.cos(a)} {-72+12*math.sin(a)}L{-34+16*math.cos(a)} {-72+16*math.sin(a)}', 1.8, BRASS) for a in [i*math.pi/4 for i in range(8)]]
def twelve(s):
    s.line('M-44 0L-28 -92H28L44 0', 10); s.line('M-44 0L-28 -92H28L44 0', 6.4, OAK); bell(s, 0, -16, 1.5, BRASS)
    for x in (-11, 11): s.disc(x, -46, 6, LIT, width=1.6, shade=0); s.disc(x+1, -45, 2, INK, width=0, shade=0)
    s.line('M-9 -33Q0 -27 9 -33', 1.8); s.shine(0, -46, 50)
def foundry(s):
    s.box(-40, -30, 64, 30, '#6d6a94', shade=3); s.draw('M-44 -30L-30 -46L-30 -30L-12 -46V-30L6 -46V-30L24 -46V-30Z', '#8a86b4', 1.6, 0)
    s.box(28, -66, 13, 66, '#a85a48', shade=2); bell(s, -8, 0, .62, '#ff9a4a'); s.shine(-8, -12, 50, '#ff8a3a', .9)
    s.wash('M-54 -6Q-27 -10 0 -6Q27 -2 54 -6V8H-54Z', '#7d96c0', .6); s.line('M-54 -6Q-27 -10 0 -6Q27 -2 54 -6', 1.6, '#fff5dc')
def fallen_bell(s):
    s.draw('M-112 6Q-80 -16 -30 -10Q20 -22 60 -10Q96 -12 116 6Z', '#edd3a2')
    with s.at(0, -2, 1, 13):
        for w, c in ((13, INK), (8.5, '#7f93b8')): s.line('M-13 -134A13 14 0 0 1 13 -134', w, c)
        s.draw('M-74 -4C-48 -26 -56 -124 -20 -130H20C56 -124 48 -26 74 -4Z', '#7f9cc4', 2.6, 8)
        s.line('M-56 -24H56 M-49 -34H49', 2, '#ffe9b0'); s.line('M-42 -92H42 M-45 -74H45', 1.5, '#ffe9b0')
        for x in (-28, -10, 8, 26): s.draw(f'M{x-6} -80H{x+6}L{x+3} -77H{x-3}Z M{x} -81V-90L{x+6} -82Z', CREAM, .8, 0)
        s.draw('M-26 -38V-56A8 8 0 0 1 -10 -56V-38Z', LIT, 2, 0); s.line('M-18 -64V-38', 1.4); s.disc(18, -52, 8, LIT, width=2, shade=0)
        s.shine(-18, -48, 46); s.shine(18, -52, 40)
        s.draw('M46 -64L64 -64V-92H56V-72L46 -73Z', SLATE)
    for x, y, r in ((88, -104, 7), (98, -118, 9), (112, -130, 7)): s.disc(x, y, r, '#fdf0f0', width=1.5, shade=1.5)

def wall(s, x, w, h, c='#7891a8'):
    s.draw(f'M{x-w/2} 0V{-h-7}H{x-w*.3}V{-h}H{x-w*.1}V{-h-7}H{x+w*.1}V{-h}H{x+w*.3}V{-h-7}H{x+w/2}V0Z', c, shade=3)
    for i in range(3): s.line(f'M{x-w*.3+i*w*.22} {-h*.7+i*h*.2}H{x-w*.3+i*w*.22+9}', 1.2)
def outer_wall(s):
    wall(s, -4, 84, 34); wall(s, 30, 26, 56, '#8fa5b8'); s.draw('M26 -22V-36A4 4 0 0 1 34 -36V-22Z', LIT, 1.4, 0); s.shine(30, -28, 34)
    s.line('M30 -62V-82', 1.8); s.draw('M30 -82L48 -77L30 -71Z', BUOY, 1.3, 0)
def gauge_house(s):
    house(s, -16, 40, 30, '#8fa5b8', '#3f9a86'); s.box(18, -70, 16, 70, CREAM, width=1.7)
    for i in range(9): s.line(f'M18 {-8-i*7}H{28 if i % 2 else 24}', 1.9, BUOY if i == 6 else INK)
def chain_gallery(s):
    s.box(-48, -52, 96, 52, '#70899f', shade=3); s.box(-52, -58, 104, 8, '#a5b8c5', width=1.5)
    for x in (-29, 0, 29): s.draw(f'M{x-11} 0V-26A11 11 0 0 1 {x+11} -26V0Z', '#1d3c55', 1.5, 0); chain(s, [(x, -34+i*5) for i in range(6)])
    for x in (-14.5, 14.5): s.disc(x, -40, 3, LIT, width=1.2, shade=0); s.shine(x, -40, 26)
def divers_stair(s):
    for i in range(4): s.box(-48+i*10, -7-i*7, 42, 8, STONE, width=1.4)
    s.draw('M4 0Q2 -12 14 -14H38Q50 -12 48 0Z', BRASS); s.disc(26, -30, 19, '#d9964a', shade=4); s.disc(26, -30, 10.5, '#8fd0d8', width=2, shade=0)
    s.line('M20 -34L26 -38', 2.4, '#ffffff'); s.disc(44, -32, 4, BRASS, width=1.3, shade=0); s.line('M26 -49Q30 -66 48 -66', 3, BUOY)
def dry_tunnel(s):
    s.draw('M-46 0Q-44 -52 0 -54Q44 -52 46 0Z', '#7891a8', shade=4); s.draw('M-25 0V-14A25 25 0 0 1 25 -14V0Z', '#16283c', 2, 0)
    s.shine(0, -10, 36, '#ffb84a', .8); s.disc(0, -26, 4, LIT, width=1.3, shade=0)
    for a in range(-2, 3): s.line(f'M{27*math.sin(a*.62)} {-14-27*math.cos(a*.62)}L{37*math.sin(a*.62)} {-14-36*math.cos(a*.62)}', 1.3)
    s.line('M-13 0L-4 -12 M13 0L4 -12', 1.8, STONE)
def counterweight(s):
    s.line('M-42 0V-66H42V0', 9); s.line('M-42 0V-66H42V0', 5.4, '#8fa5b8'); s.disc(-19, -66, 9, BRASS); s.disc(19, -66, 9, BRASS)
    for x, y, k in ((-19, -30, 16), (19, -14, 16)): s.line(f'M{x} -58V{y-k}', 2); s.draw(f'M{x-10} {y-k}H{x+10}L{x+14} {y+6}H{x-14}Z', SLATE, shade=3)
def lock_garden(s):
    for x, r, c in ((-36, 15, '#3f9a6a'), (-14, 12, '#6dbb6a'), (38, 15, KELP)):
        s.line(f'M{x} 0V-20', 3.6, OAK); s.disc(x, -28, r, c, shade=4); s.disc(x-4, -30, 2.600, BUOY, width=.9, shade=0)
        s.disc(x+5, -24, 2.600, BUOY, width=.9, shade=0)
    s.box(4, -24, 9, 24, WOOD, width=1.4); s.box(13, -24, 9, 24, WOOD, width=1.4); s.line('M-6 -26L34 -30', 5); s.line('M-6 -26L34 -30', 2.4, CREAM)
def night_shift(s):
    house(s, -8, 54, 34, '#5f7d9a', '#a54a4a', panes=3); door(s, -8); s.draw('M-38 -78A14 14 0 1 0 -26 -58A11 11 0 0 1 -38 -78Z', LIT, 1.7, 0)
    s.shine(-36, -66, 40); s.line('M34 0V-36', 2.2); s.draw('M28 -36H40L42 -24H26Z', SIGNAL, 1.4, 0); s.shine(34, -30, 34)
def last_sluice(s):
    s.box(-44, -56, 18, 56, '#8fa5b8', shade=3); s.box(26, -56, 18, 56, '#8fa5b8', shade=3); s.box(-50, -64, 100, 10, '#a5b8c5')
    s.box(-26, -50, 52, 26, '#c97a4a', shade=3); s.line('M-26 -37H26 M0 -50V-24', 1.3)
    s.wash('M-25 -23H25L31 4H-31Z', '#9fdbe2'); s.line('M-16 -22L-20 3 M-5 -22L-6 4 M6 -22L7 4 M17 -22L21 3', 1.6, '#ffffff'); wheel(s, 0, -74, 11)
def drowned_office(s):
    with s.at(0, 4, 1, -6):
        s.box(-36, -58, 72, 58, '#7d93a8', shade=4); s.box(-41, -64, 82, 8, CREAM, width=1.6)
        for r in range(2):
            for i in range(4): pane(s, -31+i*17, -50+r*21, 11, 13, (i+r) % 3 != 0)
    s.wash('M-54 -12Q-27 -16 0 -12Q27 -8 54 -12V9H-54Z', '#1f4a68', .7); s.line('M-54 -12Q-27 -16 0 -12Q27 -8 54 -12', 1.6, '#fff5dc')
    s.draw('M40 -17L53 -20L55 -9L42 -7Z', PAPER, 1.1, 0); s.draw('M-58 -7L-46 -10L-44 0L-56 3Z', PAPER, 1.1, 0)
def the_gate(s):
    """The sun stands behind it."""
    s.box(-66, -112, 132, 112, '#46688a', shade=4)
    for y in (-86, -58, -30): s.line(f'M-66 {y}H66', 1.7)
    s.line('M-62 -84L-14 -60 M62 -84L14 -60 M-62 -28L-14 -54 M62 -28L14 -54', 2.4, '#8fb0c8')
    s.draw('M-7 0V-112H7V0Z', '#fff0b0', 1.6, 0); s.shine(0, -56, 130, '#ffb040', .95); s.shine(0, -4, 80, '#ffd070', .8)
    for x in (-84, 84):
        s.box(x-20, -128, 40, 128, '#7891a8', shade=5); s.draw(f'M{x-27} -128L{x-10} -154H{x+10}L{x+27} -128Z', '#3f9a86', shade=4)
        s.draw(f'M{x-6} -74V-94A6 6 0 0 1 {x+6} -94V-74Z', LIT, 1.6, 0); s.shine(x, -84, 40)
    wheel(s, 0, -92, 27)

# ---- The sea around them
WIDE = {the_gate: 124, twelve: 62}                # half the width of their islets
LETTERS = {line[0]: line.split(' ', 2) for line in open(f'{HERE}/../../content/fonts/hull.letters') if line[1:2] == ' '}

def figures(s, x, y, number, size, colour):
    """How deep it is here."""
    with s.at(x, y, size/100, -4):
        for digit in str(number):
            s.line(LETTERS[digit][2], 2.800, colour)
            s.frames[-1] = s.frames[-1][:4]+tuple(a+b*(float(LETTERS[digit][1])+26) for a, b in zip(s.frames[-1][4:], s.frames[-1][:2]))

def islet(x, y, rx, ry, seed):
    r = random.Random(seed)
    return Polygon(curve([(x+rx*k*math.cos(a), y+ry*k*math.sin(a)) for k, a in ((r.uniform(.88, 1.14), i*math.tau/11) for i in range(11))]))

def outlines(shape):
    for p in getattr(shape, 'geoms', [shape]):
        if not p.is_empty: yield from (list(ring.coords) for ring in (p.exterior, *p.interiors))

def spots(number):
    """Where the screen's template puts the places."""
    text = open(f'{HERE}/../../content/screens/DuplicateMap/UIExploreMap{number}.node').read()
    found = re.findall(r'place n=(\d+) .*at=(\d+),(\d+)(?: bend=(-?\d+))?', text)
    return {int(n): (int(x), int(y)) for n, x, y, _ in found}, {int(n): int(bend or 0) for n, _, _, bend in found}

def course(at, bends):
    """Where the ship sails: from place to place, and from the eighth to the drowned one."""
    for i in range(2, 12):
        (x, y), (u, v), bend = at[8 if i == 11 else i-1], at[i], bends[i]
        far = math.hypot(u-x, v-y)
        a, b = (x+u)/2+2*bend*(v-y)/far, (y+v)/2-2*bend*(u-x)/far
        for t in (.1, .2, .3, .4, .5, .6, .7, .8, .9): yield x*(1-t)**2+2*a*t*(1-t)+u*t*t, y*(1-t)**2+2*b*t*(1-t)+v*t*t

def free(x, y, wide, tall, *taken):
    """Whether nothing lies there. What is taken: lists of a middle, half a width and half a height."""
    return not any(abs(x-a) < w+wide and abs(y-b) < h+tall for some in taken for a, b, w, h in some)

def shallows(s, ground, deep, shoal):
    """The water gets lighter towards every shore."""
    for i, far in enumerate((58, 38, 22, 10)):
        tone = mix(deep, shoal, (i+1)/4)
        for ring in outlines(ground.buffer(far+14).buffer(-14)):
            s.wash(ring, tone)
            s.line(ring, 1.1, mix(tone, INK, .34), gaps=None if i % 2 else (7, 4))

def chart(number, places, deep, shoal, land, edge, sun, small, compass, sights, cup=None):
    """places: what stands at each, in the order of their numbers. deep, shoal, land, edge: colours, the last one of the worn rim.
    sun: where a light lies over the sea, how far, its colour and strength. small: what is strewn over the sea.
    sights: (x, y, half the width of an islet or 0, what stands there). cup: where one has stood."""
    s, (at, bends), r = Sheet(980, 556, deep), spots(number), random.Random(number)
    s.frames[0] = (1, 0, 0, 1, -EDGE, -EDGE)
    stand = [(at[i+1][0], at[i+1][1]-SHORE, WIDE.get(draw, 56), draw) for i, draw in enumerate(places)]
    islets = [what for what in [*stand, *sights] if what[2]]
    ground = union([islet(x, y, w, 9+w*.12, x+y) for x, y, w, _ in islets])

    for i in range(16):                             # the rays of the compass lie on the open sea only
        far, a = 1200, i*math.pi/8
        s.line(f'M{compass[0]} {compass[1]}L{compass[0]+far*math.cos(a)} {compass[1]+far*math.sin(a)}', .8, mix(deep, PAPER, .22))
    shallows(s, ground, deep, shoal)
    s.blush(*sun)

    # Small things, waves and depths keep away from islets, names, the ribbon, the compass and the course
    taken = [(190, 46, 190, 40), (*compass, 64, 64)]
    taken += [(x, y-10, 84, 88) for x, y, *_ in stand]+[(x, y-75, w+16, 105) for x, y, w, _ in islets if w > 60]
    taken += [(x, y-20, 56, 56) for x, y, w, _ in sights if not w]
    sailed, strewn, marks = list(course(at, bends)), [], []
    for i in range(900):
        x, y = r.uniform(50, 955), r.uniform(90, 545)
        if len(strewn) == 9: break
        if free(x, y-12, 22, 20, taken, [(*p, 12, 12) for p in sailed], [(a, b-12, 60, 46) for a, b, *_ in strewn]):
            strewn.append((x, y, 0, small[len(strewn) % len(small)]))
    taken += [(*p, 4, 4) for p in sailed]+[(x, y-12, 26, 24) for x, y, *_ in strewn]
    for i in range(500):
        x, y = r.uniform(42, 962), r.uniform(38, 542)
        if not free(x, y, 10, 6, taken, marks): continue
        marks.append((x, y, 20, 13))
        if i % 3 == 0: figures(s, x-5, y-5, r.choice((2, 3, 4, 5, 7, 8, 11, 12, 16, 19, 23)), 11, mix(deep, INK, .55))
        else: s.line(f'M{x-9} {y}Q{x-5} {y-5} {x} {y}Q{x+4} {y-5} {x+9} {y}', 1.5, mix(shoal, PAPER, .35))

    for ring in outlines(ground):
        s.wash([(x+2, y+5) for x, y in ring], mix(deep, INK, .45), .45)
        s.draw(ring, land, 2, 3)
    for x, y, w, _ in islets:                       # grass and stones at the shore
        for i in range(w//9):
            with s.at(x+r.uniform(-.72, .72)*w, y+r.uniform(.25, .6)*(9+w*.12)):
                s.line('M-3 0Q0 -2.5 3 0' if i % 2 else 'M-2 0L-3 -4 M0 0V-5 M2 0L3.5 -4', 1.1, mix(land, INK, .42))
    rose(s, *compass, 40, deep)
    for x, y, _, draw in sorted([*stand, *sights, *strewn], key=lambda what: what[1]):
        with s.at(x, y): draw(s)
    s.draw('M338 40H372L360 57L372 74H338Z', BUOY, 1.9)                # the ribbon for the region's name
    s.draw('M28 30Q180 24 350 32V82Q180 74 28 80Z', PAPER, 2.1, 3)
    return s.finish(number*10, edge, cup)

# Each region has its own light: dusk, noon over the reeds, a warm evening, a pale morning, and the last night.
CHARTS = {
    1: lambda: chart(1,
        places=(ferry_steps, fish_market, rope_street, dry_dock, lantern_row, customs_house, chandlers_yard, coopers_bridge, crane_quay, old_crane, arcade),
        deep='#2a7a86', shoal='#cfe0b4', land='#edc48a', edge='#5a3040', sun=(560, 60, 560, '#f0d79a', .42),
        small=(flotsam, flotsam, bottle), compass=(905, 92), cup=(505, 515),
        sights=[(590, 226, 130, clock_tower), (862, 548, 0, lambda s: serpent(s, 0, 0, .72)), (250, 545, 0, lambda s: boat(s, 0, 0, .7))]),
    2: lambda: chart(2,
        places=(salt_gate, duckboards, long_ditch, pump_four, eel_cottage, peat_landing, herons_elbow, low_mill, sailmakers_dyke, walking_mill, sunken_farm),
        deep='#5c9079', shoal='#efe0a0', land='#e3b765', edge='#6a4a1c', sun=(420, 60, 700, '#f3cf70', .62),
        small=(thicket, lilies, thicket), compass=(905, 92), sights=[(735, 240, 106, barge), (880, 520, 0, cow)]),
    3: lambda: chart(3,
        places=(tomato_lane, vinery, boiler_house, seed_library, orchid_steps, palm_court, potting_shed, warm_canal, long_pane, potting_throne, winter_garden),
        deep='#6f62a0', shoal='#f6b7a0', land='#a9cf86', edge='#5a2a4a', sun=(580, 160, 640, '#f08aa0', .6),
        small=(lilies, lilies, flotsam), compass=(905, 92), sights=[(580, 250, 128, great_glass), (668, 545, 0, flamingo)]),
    4: lambda: chart(4,
        places=(first_buoy, fog_lane, chapel_sands, wreck_market, parliament, anchor_field, quiet_mile, ringers_hut, noon_rock, twelve, foundry),
        deep='#5b83bd', shoal='#ecdfe2', land='#f0d6a6', edge='#54426e', sun=(330, 250, 620, '#f0b8b4', .5),
        small=(sandbar, lambda s: beacon(s, 0, 0, 26), sandbar), compass=(780, 100),
        sights=[(480, 520, 122, fallen_bell), (250, 540, 0, lambda s: whale(s, 0, 0, .7))]),
    5: lambda: chart(5,
        places=(outer_wall, gauge_house, chain_gallery, divers_stair, dry_tunnel, counterweight, lock_garden, night_shift, last_sluice, the_gate, drowned_office),
        deep='#1f4a70', shoal='#74a9b4', land='#c2b28f', edge='#0b1a3a', sun=(840, 200, 420, '#6a86a0', .6),
        small=(skerry, skerry, bottle), compass=(905, 440), sights=[(122, 540, 0, octopus)])
}

if __name__ == '__main__':
    for region in [int(n) for n in sys.argv[2:]] or CHARTS: CHARTS[region]().save(f'{sys.argv[1]}/World_{region}_chart.jpg', quality=90, subsampling=0)
