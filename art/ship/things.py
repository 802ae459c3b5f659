# Things that lie in rooms or stand in the way. Run: blender -b -P things.py -- OUT [name ...]
# Each stands on the floor at 0, 0 and shows its front. What opens is a part of its own, "lid".
import os, sys
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import kit
from kit import *

def light(power=16):                               # as under the lamps of a room
    lamps.append(((.5, -1.3, 1.9), C('#ffd9a0'), power, .4))
    lamps.append(((-1.0, -1.6, 1.0), C('#e6f2ea'), power*.6, .5))

def chest():
    """A sailor's chest. Its lid turns about the edge behind."""
    box((0, 0, .28), (1.12, .62, .5), '#a0622f', .05)
    for x in (-.4, .4): box((x, 0, .28), (.14, .67, .54), BRASS, .03)
    box((0, 0, .05), (1.18, .68, .08), '#5d3a22', .03)
    for i in range(16):                            # full to the brim
        r = rnd.uniform(.06, .1)
        ball((-.42+.056*i, rnd.uniform(-.2, .16), .53+.05*math.sin(i/15*math.pi)), r, rnd.choice(('#ffd873', '#ffc24a', '#f3e4c4', '#7fd6cf')), 8, .4)
    group('lid~')
    box((0, 0, .7), (1.14, .64, .34), '#b8713a', .13, sg=3)
    for x in (-.4, .4): box((x, 0, .7), (.14, .69, .38), BRASS, .13, sg=3)
    box((0, 0, .55), (1.2, .7, .07), BRASS, .02)
    box((0, 0, .512), (1.0, .54, .012), '#6b4128', 0, .5)
    box((0, -.36, .54), (.2, .05, .24), CREAM, .03)
    disc((0, -.39, .56), .045, 0, INK, 'Y', 10)
    light()

def pot():
    """A jar from the pantry, with a cloth over its mouth."""
    lathe((0, 0, 0), [(0, 0), (.26, 0), (.4, .2), (.43, .42), (.36, .64), (.24, .76), (.24, .84)], '#3f9a96', n=20,
          cols=['#2f6f70', '#3f9a96', '#f3e4c4', '#3f9a96', '#3f9a96', '#2f6f70'])
    lathe((0, 0, .78), [(.33, -.08), (.27, .06), (.25, .12), (0, .17)], '#e0634f', n=20, cols=['#e0634f', CREAM, '#e0634f'])
    torus((0, 0, .81), .27, .03, '#d8b98a', 'Z', 18, 6)
    for i in range(9):                             # a painted wave runs round it
        a = math.pi*(i/8)
        ball((-.42*math.cos(a), -.42*math.sin(a), .31+.045*math.cos(i*math.pi)), .045, '#e0634f', 8)
    light()

def mark():
    """A storm lamp that somebody left burning."""
    lathe((0, 0, 0), [(0, 0), (.17, 0), (.19, .05), (.1, .1), (.1, .13)], BRASS, n=14)
    lathe((0, 0, .13), [(.1, 0), (.15, .09), (.12, .22), (.09, .26)], '#ffce7a', n=14, emi=1.3)
    lathe((0, 0, .39), [(.13, 0), (.11, .05), (.04, .09), (.04, .13), (0, .13)], BRASS, n=14)
    for s in (-1, 1): rods((s*.17, 0, .04), (s*.14, 0, .42), .014, BRASS)
    torus((0, 0, .55), .09, .013, BRASS, 'Y', 14, 5)
    halo((0, 0, .26), .6, .6, '#ffb45a', .45)
    light()

def obstruct():
    """What somebody has piled up before a door."""
    box((-.42, 0, .3), (.66, .6, .6), WOOD, .04)
    box((-.42, -.31, .3), (.5, .03, .44), '#c99a5f', .02)
    box((.36, .05, .26), (.7, .55, .52), '#8a5a34', .04, rot=('Y', 4))
    lathe((.2, .02, .56), [(.24, 0), (.29, .2), (.29, .4), (.24, .6)], '#a87a50', n=14, cols=[BRASS, WOOD, BRASS])
    disc((.2, .02, .56), .24, .6, '#7d5632', 'Z', 14)
    box((-.45, .0, .78), (.5, .46, .3), '#4f8fa6', .03, rot=('Y', -9))
    for a, z in ((24, .75), (-20, .9)): box((0, -.38, z), (1.9, .06, .15), '#c99a5f', .02, rot=('Y', a))
    for x, z in ((-.72, 1.06), (.72, .45), (-.7, .65), (.7, 1.14)): disc((x, -.42, z), .035, 0, INK, 'Y', 8)
    light(24)

def teleport():
    """A hatch between far rooms, with the sea turning in it."""
    box((0, .05, .1), (1.3, .5, .2), INK, .05)
    for s in (-1, 1): box((s*.58, .05, .35), (.16, .3, .5), BRASS, .04)
    torus((0, 0, 1.05), .82, .1, BRASS, 'Y', 30, 8)
    for i in range(12): disc((.82*math.cos(i*math.pi/6), -.1, 1.05+.82*math.sin(i*math.pi/6)), .035, 0, INK, 'Y', 8)
    disc((0, .06, 1.05), .8, 0, '#1b6a72', 'Y', 30, .5)
    group('spin:0:1.05:-50~')
    for k in range(3):
        w = lambda t, o: (lambda a, r: (r*math.cos(a), .02-.004*k, 1.05+r*math.sin(a)))(k*2.094+t*2.6+o*(1-t*.6), .06+.7*t)
        for i in range(12): quad([w(i/12, 0), w((i+1)/12, 0), w((i+1)/12, .55), w(i/12, .55)], lerphex('#d6fff2', '#3fb0aa', i/11), .8)
    group('body')
    halo((0, -.1, 1.05), 1.3, 1.3, '#3fc0b8', .35)
    light(24)

def trap():
    """A clam that waits for feet."""
    fan = lambda z0, h, r: [(r*math.cos(a), z0+h*math.sin(a)) for a in [math.pi*i/16 for i in range(17)]]
    lathe((0, 0, 0), [(0, 0), (.3, .02), (.52, .14), (.58, .26), (.48, .22), (0, .16)], '#7d6ab8', n=22, cols=['#574a8c', '#7d6ab8', '#a896d8', '#e8c9d8', '#d98aa0'])
    ball((0, -.05, .27), .12, '#fff4ec', 12, .35)
    for i in range(11):
        a = math.pi+math.pi*i/10
        lathe((.53*math.cos(a), .53*math.sin(a), .22), [(.06, 0), (0, .16)], '#f3e4c4', n=6)
    group('lid~')
    extrude(fan(.26, .52, .6), .3, .38, '#d98aa0', .02, .12)
    extrude(fan(.26, .58, .66), .38, .46, '#7d6ab8', .03)
    for i in range(1, 8): ball((.63*math.cos(math.pi*i/8), .38, .26+.55*math.sin(math.pi*i/8)), .07, '#a896d8', 8)
    light()

def drop():
    """Something wrapped up for whoever finds it."""
    lathe((0, 0, 0), [(0, 0), (.17, .01), (.24, .1), (.23, .22), (.12, .33), (.06, .36), (.13, .46), (.1, .46)], '#ecd9ae', n=16)
    torus((0, 0, .36), .075, .022, '#e0634f', 'Z', 12, 5)
    box((.02, -.23, .16), (.14, .02, .14), '#e0634f', .01, rot=('Y', 12))
    light(12)

THINGS = dict(Chest=chest, Pot=pot, Mark=mark, Obstruct=obstruct, Teleport=teleport, Trap=trap, Drop=drop)
if __name__ == '__main__':
    out, *which = sys.argv[sys.argv.index('--')+1:]
    for k in which or THINGS:
        reset(True)
        THINGS[k]()
        export(f'{out}/{k}.glb', 96)
