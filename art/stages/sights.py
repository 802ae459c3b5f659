# What each drowned place has for itself: one room, the house round it, and who swims past.
# Built by deep.py, which lends its water, windows and floating things.
from deep import *

def waves(n, hue, floorc='#7a8f8c', dado=1.5, fish=(), **more):
    """What these rooms share: walls with the mark of the tide, windows to the deep, water that rolls."""
    shell(n, hue, floorc, planks=False, dado=dado, **more)
    tide(n, mix(hue, '#1f4a52', .35))
    for x in fish: porthole(x, 1.5, 1.9, 1.35)
    water_in(n)

def shop(x, hue, cloth, wares):
    """A shop front. The lamps are on; somebody keeps dusting."""
    box((x, 3.95, 1.65), (3.3, .4, 2.9), hue, .06)
    box((x, 3.72, 1.85), (2.5, .08, 1.5), BRASS, .03)
    wall(x-1.17, x+1.17, 1.18, 2.53, 3.66, '#ffd48a', .6, .05, emi=.55)
    for z in (1.2, 1.8): box((x, 3.5, z), (2.34, .34, .05), '#7d5638', 0)
    wares(x)
    for i in range(8):                              # awning
        a, b = x-1.6+i*.4, x-1.2+i*.4
        c = cloth if i % 2 else CREAM
        quad([(a, 2.95, 2.72), (b, 2.95, 2.72), (b, 3.75, 3.2), (a, 3.75, 3.2)], c)
        extrude([(a, 2.72), (a+.08, 2.55), (a+.2, 2.5), (a+.32, 2.55), (b, 2.72)], 2.94, 2.96, c)
    halo((x, 3.2, 1.85), 1.9, 1.3, '#ffb45a', .22)
    lamps.append(((x, 2.6, 1.9), C('#ffc070'), 55, .5))

def hats(x):
    for k, (dx, z, c) in enumerate(((-.75, 1.22, '#2b2f45'), (0, 1.22, '#b8434f'), (.75, 1.22, '#4f8fa6'), (-.4, 1.82, '#6aa83f'), (.4, 1.82, '#2b2f45'))):
        lathe((x+dx, 3.45, z), [(.3, 0), (.3, .04), (.17, .06), (.16 if k % 2 else .18, .34), (0, .36)], c, n=12)
def clocks(x):
    for k, (dx, z, r) in enumerate(((-.72, 1.52, .27), (.02, 1.5, .24), (.74, 1.54, .29), (-.36, 2.12, .24), (.42, 2.12, .26))):
        cyl((x+dx, 3.45, z), r, .14, [BRASS, '#a8443a', '#4f8fa6'][k % 3], 'Y', 14, .02)
        disc((x+dx, 3.37, z), r*.78, 0, CREAM, 'Y', 14, .25)
        box((x+dx, 3.36, z+r*.2), (.035, .02, r*.5), INK, 0)
        box((x+dx+r*.17, 3.36, z), (r*.4, .02, .035), INK, 0)
def sweets(x):
    for dx, z, c in ((-.8, 1.23, '#ef5b45'), (-.27, 1.23, '#ffd257'), (.27, 1.23, '#6aa83f'), (.8, 1.23, '#dd8f92'), (-.5, 1.83, '#4f8fa6'), (.05, 1.83, '#ef5b45'), (.6, 1.83, '#ffd257')):
        lathe((x+dx, 3.45, z), [(.17, 0), (.2, .1), (.18, .32), (.1, .36)], c, n=10, emi=.1)
        lathe((x+dx, 3.45, z+.36), [(.13, 0), (.13, .05), (.04, .07), (0, .12)], BRASS, n=8)

def arcade(n=2):
    """Three shops under one roof, open for eleven years."""
    waves(2, '#4b8f9c', dado=.7, wallc='#5fa0a6', lamps_on=False)
    shop(-3.8, '#3b6f78', '#b8434f', hats)
    shop(0, '#6f5a72', '#d99a3c', clocks)
    shop(3.8, '#4f7a5a', '#4f8fa6', sweets)
    for x in (-1.9, 1.9):
        rods((x, 2.9, 3.7), (x, 2.9, 3.3), .025, INK)
        lathe((x, 2.9, 2.95), [(.1, 0), (.17, .06), (.2, .3), (.05, .42), (0, .44)], '#ffcf80', n=6, emi=1.1)
        lamp((x, 2.7, 3.0), 70, LAMP, .2, 1.1, .35)
    for x in (-3, 3): lamps.append(((x, .5, 3.0), C('#dff0dc'), 75, .5))
    afloat(1.9, .6, 7, 5)                           # an umbrella went boating, with a hat on board
    lathe((1.9, 3.05, .34), [(.08, 0), (.5, .12), (.8, .42), (.84, .46), (.4, .2)], '#b8434f', n=10, cols=['#b8434f', '#c95660', CREAM, '#8a3340'])
    rods((1.9, 3.05, .4), (2.05, 3.05, 1.35), .035, WOOD)
    lathe((1.7, 3.05, .62), [(.26, 0), (.26, .04), (.15, .06), (.15, .3), (0, .32)], '#2b2f45', n=12)
    afloat(-1.9, .6, -6, 4.3)
    crate(-1.9, 2.9, .4, .62, WOOD, 12)
    group('body')

def cow(x, z):
    """Made of planks for the harvest fair. It swims better than anybody thought."""
    afloat(x, z, 4, 5.5)
    torus((x, 3.4, z+.1), .95, .2, '#e0634f', 'Z', 20, 8)
    box((x, 3.4, z+.75), (1.7, .75, .85), CREAM, .14)
    for dx, dz, s in ((-.45, .95, .5), (.3, .7, .42), (.62, 1.02, .3)): box((x+dx, 3.015, z+dz-.08), (s, .03, s*.8), '#7d5638', .01)
    box((x-1.05, 3.35, z+1.28), (.66, .55, .58), CREAM, .1)
    box((x-1.36, 3.35, z+1.16), (.3, .5, .34), '#dd8f92', .08)
    for s in (-1, 1):
        lathe((x-.92, 3.35+s*.24, z+1.55), [(.06, 0), (.05, .14), (0, .24)], BRASS, n=6)
        box((x-.76, 3.35+s*.36, z+1.42), (.16, .26, .12), '#7d5638', .04)
    ball((x-1.13, 3.06, z+1.38), .055, INK, 8)
    lathe((x-.78, 3.06, z+.82), [(.15, 0), (.12, .16), (.05, .22), (0, .24)], BRASS, n=8)
    group('body')

def bale(x, y, z, w=1.15):
    box((x, y, z+.3), (w, .7, .6), jit('#dcb45a', .08), .07)
    for s in (-.3, .3): box((x+s*w, y, z+.3), (.05, .73, .63), '#a8443a', .01)
def churn(x, y, z): lathe((x, y, z), [(.24, 0), (.26, .08), (.26, .5), (.15, .68), (.15, .78), (.2, .8), (.2, .86), (0, .9)], '#b9c4c0', n=12)

def barn(n=3):
    """The milking barn. Everything that could float did."""
    waves(3, '#6f8a5a', dado=1.2, wallc='#a8644a', lampx=[-6, 0, 6], lampc=LAMP, power=85, fill=80, fish=(-.2,))
    for x in (-7.0, -4.2, 3.2, 6.4):                # stalls with half doors
        archwall(x-1.3, x+1.3, .2, 3.0, x, 1.9, 2.5, 3.95, '#7d4638', '#8f4f3c')
        quad([(x-.95, 4.0, .2), (x+.95, 4.0, .2), (x+.95, 4.0, 2.7), (x-.95, 4.0, 2.7)], '#2b3a3c')
        box((x, 3.85, 1.05), (1.95, .1, .9), CREAM, .03)
        for s in (-1, 1): box((x, 3.78, 1.05), (2.0, .05, .1), '#a8443a', 0, rot=('Y', s*23))
        box((x, 3.8, 2.92), (2.7, .2, .14), CREAM, .03)
    for x, z in ((-8.1, 2.98), (-7, 2.98), (-5.6, 2.98), (4.6, 2.98), (5.8, 2.98), (7.4, 2.98)): bale(x, 3.7, z)
    for s in (-.28, .28): rods((1.6+s, 3.4, .4), (1.6+s, 3.75, 3.65), .05, WOOD)
    for k in range(7): box((1.6, 3.42+k*.05, .75+k*.43), (.6, .07, .07), WOOD, 0)
    cow(-2.2, .35)
    afloat(4.9, .6, -5, 4.6)
    bale(4.9, 2.95, .42, 1.3)
    lathe((5.0, 2.95, 1.02), [(.05, 0), (.2, .1), (.24, .26), (.12, .36), (.13, .5), (0, .58)], '#b8643a', n=9)      # the hen stays
    box((5.2, 2.9, 1.5), (.12, .06, .05), '#ffd257', 0)
    box((5.02, 2.9, 1.62), (.12, .05, .09), '#ef5b45', .02)
    afloat(7.4, .6, 6, 5.2)
    churn(7.4, 2.9, .35)
    afloat(-6.3, .6, -7, 4.8)
    churn(-6.3, 2.9, .35)
    group('body')

def palm(x, y, z, h, k):
    pipe([(x, y, z), (x+.12*k, y, z+h*.5), (x+.3*k, y, z+h)], .09, '#8f6a48', 7, .4, False)
    for i in range(9 if kit.NEAR else 6):
        a = i*2*math.pi/9
        q = (x+.3*k, y, z+h)
        e = (q[0]+.95*math.cos(a), y+.35*math.sin(a), q[2]+.12-.35*(i % 3))
        m = ((q[0]+e[0])/2, (q[1]+e[1])/2, max(q[2], e[2])+.3)
        for s, t in ((-1, '#4f9a5a'), (1, '#3f8050')):
            p = [q, (m[0], m[1], m[2]), e, (m[0], m[1]+.02, m[2]-.2)]
            quad(p[::s], jit(t, .12))

def garden(n=3):
    """A winter garden. Outside there is weather of another kind."""
    waves(3, '#3f8f6a', '#8f9a86', dado=.8, wallc='#4f9f86', lamps_on=False)
    nb = len(DEEPSEA)
    for k in range(2*nb):                           # the glass wall
        a, b = 1.0+2.7*k/2/nb, 1.0+2.7*(k+1)/2/nb
        for i in range(9): quad([(-8.8+i*17.6/9, D-.05, a), (-8.8+(i+1)*17.6/9, D-.05, a), (-8.8+(i+1)*17.6/9, D-.05, b), (-8.8+i*17.6/9, D-.05, b)], mix(DEEPSEA[k//2], '#9fd8b8', .12), .5)
    r = random.Random(4)
    for i in range(22):
        x, z, s = r.uniform(-8, 8), r.uniform(1.5, 3.4), r.uniform(.07, .14)
        c = r.choice(['#f0a35c', '#f3d9a0', '#e0705a', '#8fd0b4'])
        extrude([(x-s*1.6, z), (x, z-s*.7), (x+s*1.4, z), (x, z+s*.7)], D-.08, D-.07, c, 0, .5)
        extrude([(x+s*1.1, z), (x+s*2.2, z-s*.7), (x+s*2.2, z+s*.7)], D-.08, D-.07, c, 0, .5)
    for i in range(19): box((-8.82+i*.98, D-.14, 2.35), (.07, .1, 2.75), CREAM, 0)
    for z in (1.0, 2.35, 3.1): box((0, D-.14, z), (17.7, .1, .08), CREAM, 0)
    for x in (-5.9, 0, 5.9): pipe([(q[0], D-.2, q[1]) for q in arch(5.2, 2.5, x, 1.05, 14)[1:]]+[(x-2.6, D-.2, 1.05)], .08, BRASS, 6, .02, False)
    for x, h, k in ((-7.6, 2.2, 1), (-3.3, 2.5, -1), (3.4, 2.3, 1), (7.5, 2.4, -1)):
        lathe((x, 3.5, .25), [(.34, 0), (.42, .6), (.48, .64), (.46, .72), (0, .68)], '#d9764a', n=12)
        palm(x, 3.5, .9, h-.4, k)
    lathe((0, 3.4, .3), [(.5, 0), (.3, .3), (.16, .5), (.16, .95), (.95, 1.25), (1.0, 1.34), (.2, 1.22), (.12, 1.75), (.5, 1.9), (.52, 1.96), (0, 1.88)], CREAM, n=18)       # the fountain runs upwards into nothing
    for a in range(7): pipe([(0, 3.4, 2.2), (.25*math.cos(a*.9), 3.4+.1*math.sin(a*.9), 2.55), (.48*math.cos(a*.9), 3.4+.2*math.sin(a*.9), 2.2)], .03, '#d9fffa', 5, .2, False, .7)
    halo((0, 3.0, 2.2), 1.4, 1.2, '#6fe0d0', .25)
    for x in (-5.6, 5.6):                           # baskets of lamps
        rods((x, 2.8, 3.7), (x, 2.8, 3.2), .025, INK)
        lathe((x, 2.8, 2.85), [(.05, 0), (.3, .14), (.34, .36), (0, .34)], '#4f8f62', n=10)
        for k in range(4): ball((x-.24+k*.16, 2.62, 3.2), .08, '#ffcf80', 8, 1.2)
        lamp((x, 2.6, 3.0), 85, LAMP, .2, 1.5, .35)
    for x in (-6, -2, 2, 6): lamps.append(((x, .5, 3.0), C('#dff0dc'), 75, .5))
    for x, k in ((-5.4, 0), (-1.6, 1), (1.9, 2), (5.2, 3)):          # lily pads, one with a lantern
        afloat(x, .6, 3+k % 2, 5+k*.4)
        lathe((x, 2.85, .55), [(.62, 0), (.68, .1), (.62, .08), (0, .05)], jit('#5fae6a', .12), n=14)
        lathe((x+.15, 2.85, .62), [(.06, 0), (.24, .14), (.1, .3), (0, .34)], '#f3b8c0' if k % 2 else '#fff0c0', n=8, emi=.2)
    group('body')

def bell(x, y, z, r, col=BRASS, swing=0):
    """Hangs from z. Groups that swing turn about the place where it hangs."""
    if swing: group(f'rock:{x:g}:{z:g}:{swing:g}:{4+r*2:g}~')
    lathe((x, y, z-r*2.1), [(r*1.12, 0), (r, .12*r), (r*.74, r*.7), (r*.62, r*1.4), (r*.5, r*1.75), (r*.2, r*1.95), (.07, r*2.1)], col, n=20, cols=[mix(col, CREAM, .4), col, col, col, mix(col, CREAM, .25), INK])
    torus((x, y, z-r*1.45), r*.75, r*.05, mix(col, INK, .3), 'Z', 20)
    torus((x, y, z-r*1.85), r*.97, r*.05, mix(col, INK, .3), 'Z', 20)
    ball((x, y, z-r*2.15), r*.2, INK, 10)
    group('body')

def foundry(n=2):
    """Where the bells were cast. The largest still rings when somebody large swims past."""
    waves(2, '#8a6f5a', '#8a8f88', dado=1.3, wallc='#7a7f86', lamps_on=False)
    box((0, 3.3, 3.5), (11.4, .3, .26), '#5c4a3a', .04)
    for x in (-5.4, -2.2, 2.2, 5.4): box((x, 3.5, 1.95), (.26, .26, 3.2), '#5c4a3a', .04)
    bell(0, 3.45, 3.4, 1.12, BRASS, 5)
    for x, r, c in ((-1.75, .34, '#b8744a'), (1.75, .4, '#c9a05a'), (3.0, .3, '#b8744a'), (4.6, .36, '#d0a050')): bell(x, 3.1, 3.38, r, c, 8)
    lathe((-3.85, 3.7, .2), [(1.05, 0), (1.1, 1.6), (.8, 2.3), (.4, 2.8), (.4, 3.5)], '#5f5a60', n=16)           # the furnace never went out
    torus((-3.85, 2.72, 1.5), .62, .1, BRASS, 'Y', 18)
    lathe((-3.85, 2.72, 1.5), [(.58, 0), (.3, .03), (0, .04)], '#ff8a1e', 'Y', 18, cols=['#ff7a1c', '#ffc45e'], emis=[.9, 1.4])
    lamps.append(((-3.85, 1.9, 1.6), C('#ff9a3a'), 90, .5))
    halo((-3.85, 2.5, 1.5), 1.9, 1.9, '#ff8a2a', .32)
    lathe((3.8, 3.5, .2), [(.95, 0), (.95, .95), (.86, .98), (.84, .8), (0, .78)], '#6f5a4a', n=18, cols=['#6f5a4a', BRASS, BRASS, '#ffb04a'], emis=[0, 0, 0, 1.1])           # a mould, still warm
    lamps.append(((3.8, 2.8, 2.0), C('#ff9a45'), 40, .4))
    halo((3.8, 2.9, 1.25), 1.4, .8, '#ff8f3a', .28)
    for x in (-2.9, 1.2, 5): lamps.append(((x, .5, 3.0), C('#ffe2b8'), 75, .5))
    lamp((0, 2.3, 3.35), 60, LAMP, .2, 0)
    afloat(1.9, .6, 6, 4.4)                         # a small bell that has learned to swim
    lathe((1.9, 2.9, .62), [(.12, -.3), (.34, -.2), (.42, .1), (.5, .32), (.53, .38), (0, .3)], '#c9a05a', n=14)
    afloat(-1.7, .6, -6, 5.1)
    barrel(-1.7, 2.9, .3, .3, .75, WOOD)
    group('body')

def sheet(x, y, z, a):
    w, h = .2, .27
    c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
    p = [(x+u*c-v*s, y, z+u*s+v*c) for u, v in ((-w, -h), (w, -h), (w, h), (-w, h))]
    quad(p, '#fff4dc', .12)
    for k in range(3): quad([(x+(u*c-(v+.1-k*.1)*s), y-.004, z+u*s+(v+.1-k*.1)*c) for u, v in ((-w*.7, -.015), (w*.7, -.015), (w*.7, .015), (-w*.7, .015))], '#8a9a98')

def desk(x, k):
    afloat(x, .7, 3 if k % 2 else -3, 5+k*.5)
    box((x, 3.0, 1.12), (1.9, .8, .1), '#9a6a44', .03)
    for s in (-1, 1): box((x+s*.62, 3.05, .78), (.55, .7, .6), '#7d5638', .04)
    for s in (-1, 1): box((x+s*.62, 2.68, .86), (.2, .04, .05), BRASS, 0)
    box((x-.2, 2.9, 1.26), (.62, .42, .2), '#2b3f45', .06)                         # typewriter
    cyl((x-.2, 3.0, 1.42), .08, .7, INK, 'X', 8, .01)
    sheet(x-.2, 3.0, 1.64, 4)
    rods((x+.6, 3.1, 1.17), (x+.6, 3.1, 1.55), .03, BRASS)
    cyl((x+.55, 3.02, 1.62), .11, .5, '#3f9a6a', 'X', 10, .03, .35)
    lamp((x+.5, 2.75, 1.45), 26, '#c8f0b0', .15, .8, .3)
    group('body')

def office(n=2):
    """The Department of Tides. Nobody told it to stop."""
    waves(2, '#5f7f7a', '#7f8f8a', dado=1.1, wallc='#7f9a8c', lampx=[-3, 3], lampc='#e8f0c0', power=75, fill=75)
    for i in range(5):                              # files
        x = -5.1+i*.92
        box((x, 3.9, 1.45), (.86, .5, 2.4), jit('#5c7f78', .05), .03)
        for k in range(4):
            out = .35 if (i, k) in ((1, 2), (3, 1)) else 0
            box((x, 3.62-out, .62+k*.56), (.74, .1+2*out*.9, .46), '#6f968c', .02)
            box((x, 3.55-2*out*.95, .66+k*.56), (.22, .04, .06), BRASS, 0)
            if out: [box((x-.2+j*.13, 3.45-out*.5, .9+k*.56), (.03, .4, .24), '#fff4dc', 0) for j in range(4)]
    cyl((.35, 4.0, 2.75), .66, .2, INK, 'Y', 22, .03)             # the last working hour
    disc((.35, 3.88, 2.75), .56, 0, CREAM, 'Y', 22, .3)
    for a in range(0, 360, 30): box((.35+.47*math.sin(math.radians(a)), 3.87, 2.75+.47*math.cos(math.radians(a))), (.04, .02, .1), INK, 0, rot=('Y', a))
    box((.35, 3.86, 2.56), (.05, .02, .4), INK, 0)
    box((.49, 3.86, 2.7), (.3, .02, .06), '#a8443a', 0, rot=('Y', 20))
    for i in range(6):                              # pigeonholes, every one full
        for k in range(4):
            x, z = 1.85+i*.66, 1.25+k*.55
            box((x, 3.95, z), (.6, .3, .48), '#7d5638', .03)
            box((x, 3.78, z), (.48, .04, .36), '#3a2c22', 0)
            for j in range(1+(i*3+k*5) % 4): box((x-.02+.03*(j % 2), 3.74, z-.13+j*.075), (.4, .05, .05), jit('#f3e4c4', .1), 0)
    pipe([(-5.7, 3.6, 3.35), (0, 3.6, 3.45), (5.7, 3.6, 3.35)], .1, BRASS, 8, .4)        # letters travel by air
    for x in (-3.2, 2.9): pipe([(x, 3.6, 3.4), (x, 3.45, 3.1), (x, 3.2, 2.95)], .09, BRASS, 8)
    for k, x in enumerate((-3.6, 3.5)): desk(x, k)
    r = random.Random(8)
    for k in range(9):                              # memos
        x, z = r.uniform(-5, 5), r.uniform(1.7, 3.2)
        group(f'sway:.22:.12:{6+k%3}:{k%3*.3:.1f}~')
        sheet(x, 2.7+k*.04, z, r.uniform(-50, 50))
    afloat(0, .7, 6, 4.5)
    chair(0, 3.0, .78, '#3f7f6a', 12)
    group('body')

ROOMS = dict(Room_2004=(arcade, 2), Room_2005=(barn, 3), Room_2006=(garden, 3), Room_2007=(foundry, 2), Room_2008=(office, 2))

# ---------------------------------------------------------------- houses round the rooms
def lit(b, x, z, w, h, on=True):
    b.put(rect(x-w/2-.12, z-.12, x+w/2+.12, z+h+.12), '#8a9a8c', .05)
    b.put(rect(x-w/2, z, x+w/2, z+h), '#ffc873' if on else '#1d5560', .04)
    if on: glow(x, z+h/2, b.y-.3, 2.4, 2.4, '#ffb45a', .3)

def farmhouse(b):
    b.put(rect(-1.2, -9.3, 43.2, 1), [(-9, '#3f3a34'), (1, '#6f4a3c')], .12, .5, shadow=1)
    b.put(poly((-3, .7), (27, .7), (22.5, 7.4), (1.5, 7.4)), [(1, '#5f3f3a'), (7, '#8f5a48')], .14, .5, shadow=1)
    for z in (2.2, 3.7, 5.2, 6.5): b.put(line([(-3+(z-.7)*.68, z), (27-(z-.7)*.68, z)], .09), '#4f3532', 0)
    b.put(poly((26, .7), (45, .7), (41.5, 4.4), (29.5, 4.4)), [(1, '#5f4a3a'), (5, '#8a6a4a')], .12, .5, shadow=.8)
    b.put(union([rect(46, -9.3, 52.5, 7), disk(49.25, 7, 3.25, 12)]), [(-9, '#3a5a5c'), (9, '#7a9a8c')], .14, .5, shadow=1)      # the silo
    for z in (-6, -3, 0, 3, 6): b.put(rect(46, z, 52.5, z+.2), '#4f7272', 0)
    b.put(line([(12, 7.2), (12, 11)], .2), '#54737a', .04)
    b.put(poly((9.6, 11), (10.2, 12.6), (11.2, 11.9), (12.8, 12), (13.4, 13.3), (14.1, 13.1), (13.9, 12.4), (14.6, 12.3), (13.9, 11.9), (13.2, 10.7), (11, 10.6)), '#d0a050', .08, .6, shadow=.4)      # it still shows the wind of that night
    lit(b, 6, 3.4, 1.5, 1.6)
    lit(b, 18, 3.4, 1.5, 1.6, False)
    for x in (3, 9, 15): lit(b, x, -7, 1.7, 1.7, x == 9)
    for x in range(-24, -2, 3): b.put(rect(x-.2, -10, x+.2, -6.6), '#54605a', .05)
    for z in (-7.4, -8.6): b.put(rect(-25, z, -1.5, z+.28), '#54605a', .04)

def dome(b):
    b.put(rect(-1.2, -9.3, 43.2, 1), [(-9, '#1f4a48'), (1, '#3f7a6a')], .12, .5, shadow=1)
    for x, r in ((7, 6.5), (35, 6.5), (21, 9)):     # panes with light behind them
        b.put(disk(x, .9, r, 18).intersection(rect(-5, .9, 48, 20)), [(1, '#d8e8a8'), (5, '#8fd0a8'), (10, '#4f9f92')], .16, .5, shadow=1)
        for a in range(20, 180, 20): b.put(line([(x, .9), (x+r*math.cos(math.radians(a)), .9+r*math.sin(math.radians(a)))], .12), '#2f6a62', 0)
        for k in (.36, .68): b.put(disk(x, .9, r*k+.08, 16).difference(disk(x, .9, r*k-.08, 16)).intersection(rect(-5, .9, 48, 20)), '#2f6a62', 0)
        b.put(union([rect(x-.12, .9+r, x+.12, r+2.6), disk(x, r+2.7, .4, 8)]), '#d0a050', .05)
        glow(x, 3, 4.9, r*1.1, r*.9, '#9fe8b0', .16)
    b.put(rect(-2, .5, 44, 1.2), '#8fb09a', .07, shadow=.4)
    for x in (3, 9): lit(b, x, -3, 2.2, 1.9, x == 3)

def works(b):
    b.put(rect(-1.2, -9.3, 43.2, 1), [(-9, '#3a3a44'), (1, '#6a504c')], .12, .5, shadow=1)
    for x, h in ((3.5, 13), (38.5, 10.5)):          # chimneys
        b.put(poly((x-1.5, .8), (x+1.5, .8), (x+1.05, h), (x-1.05, h)), [(1, '#6a4640'), (h, '#9a6a58')], .12, .5, shadow=.9)
        b.put(rect(x-1.35, h-.5, x+1.35, h+.3), '#b08a6a', .06)
        for k in range(6): b.put(disk(x+.5*math.sin(k*2.1), h+1.3+k*1.5, .22+k*.06, 8), '#9fc8c0', .05)
    for i in range(5): b.put(poly((8+i*3.4, .8), (11.4+i*3.4, .8), (11.4+i*3.4, 3.8)), [(1, '#5a4a50'), (4, '#8a7068')], .09, .5, shadow=.5)
    b.put(union([rect(26.6, .8, 27.2, 9.4), rect(34.4, .8, 35, 9.4), rect(26, 9, 35.6, 9.8)]), '#54505a', .08, .5, shadow=.6)       # one that nobody could move
    b.put(poly((27.4, 2.2), (34.2, 2.2), (33.3, 3.6), (32.7, 6.6), (31.8, 8.2), (30.8, 8.8), (29.8, 8.2), (28.9, 6.6), (28.3, 3.6)), [(2, '#8f6a3a'), (8, '#d0a050')], .14, .6, shadow=.6)
    b.put(disk(30.8, 2, .7, 10), '#54505a', .06)
    for x, z in ((3, -7), (27, -3)): lit(b, x, z, 2.2, 1.9, x == 3)

def bureau(b):
    b.put(rect(-1.2, -9.3, 43.2, 1), [(-9, '#23404c'), (1, '#3f6470')], .12, .5, shadow=1)
    b.put(rect(8, .8, 36, 9.5), [(1, '#355864'), (10, '#5a8488')], .12, .5, shadow=1)
    b.put(rect(15.5, 9.3, 28.5, 14), [(9, '#4a727a'), (14, '#6f9a98')], .12, .5, shadow=.8)
    b.put(rect(7.4, 9.1, 36.6, 9.8), '#8fa8a0', .07, shadow=.3)
    for i in range(9):
        for j in range(3): lit(b, 10+i*3, 1.9+j*2.5, 1.1, 1.3, (i, j) in ((1, 2), (4, 1), (7, 0)))
    for x, z in ((3, -3), (3, -7), (9, -7)): lit(b, x, z, 1.5, 1.8, x == 9)
    b.put(disk(22, 11.7, 1.7, 16), '#2b4a54', .08)
    b.put(disk(22, 11.7, 1.4, 16), '#f0e2b8', .03)
    b.put(line([(22, 12.7), (22, 11.7), (22.7, 11.4)], .2), '#23404c', 0)
    glow(22, 11.7, 4.8, 3.4, 3.4, '#ffd890', .3)
    b.put(line([(34, 9.6), (34.3, 15)], .2), '#54737a', .04)
    b.put(poly((34.3, 15), (34.2, 13), (38.2, 12.4), (38.8, 14.2)), '#a8544c', .06, .5, shadow=.3)

# ---------------------------------------------------------------- who swims past
def geese():
    """Rays, that have taken over the way of the wild geese."""
    b = Board('sway:7:1:46:.3', 50)
    for k in range(7):
        x, z, s = 46-abs(k-3)*5.5, 21+(k-3)*3.1, 1.2
        b.put(poly((x+2.4*s, z), (x+.3*s, z+1.1*s), (x-1.2*s, z+2.7*s), (x-.9*s, z+.5*s), (x-4.6*s, z+.1*s), (x-.9*s, z-.4*s), (x-.6*s, z-1.7*s), (x+.6*s, z-.8*s)), [(10, '#3a7a68'), (32, '#7fb08a')], .12, .4, shadow=.7)

def turtle():
    b = Board('sway:5:1.5:38:.2', 50)
    for q in (((44, 17), (52, 10), (49.5, 18)), ((33, 17), (29, 10.5), (37, 16)), ((44, 23), (50.5, 28), (41, 24)), ((31, 21), (26.5, 22.5), (30, 18.5))): b.put(poly(*q), '#4f9a7a', .12, .4, shadow=.5)
    b.put(scale(disk(52, 20.4, 2.6, 12), 1.2, .85), '#5fa884', .12, .4, shadow=.5)
    b.put(disk(53.4, 21, .34, 6), '#10262f', 0)
    b.put(scale(disk(39.5, 20, 8, 18), 1.28, .74), [(14, '#2f6a5a'), (26, '#7fae6a')], .2, .5, shadow=1)
    for x, z in ((39.5, 20), (34, 21.5), (45, 21.5), (36, 17), (43, 17), (39.5, 23.8)): b.put(disk(x, z, 1.9, 3), '#3f8068', .1, .4)

def jellies():
    """Bells that nobody had to cast."""
    for k, (x, z, s) in enumerate(((14, 18, 3), (50, 15, 4.2), (60, 23, 2.2))):
        b = Board(f'sway:.8:2.2:{15+k*4}:{k*.3:.1f}', 50-k*2)
        for i in range(5): b.put(line([(x+(i-2)*s*.34+math.sin(j*1.3+i)*s*.1, z-j*s*.3) for j in range(7)], s*.07), '#c9a0a8', 0)
        b.put(disk(x, z, s, 14).intersection(rect(x-s, z, x+s, z+s)).union(rect(x-s*1.05, z-s*.14, x+s*1.05, z+s*.05)), [(z, '#e8b8a0'), (z+s, '#a87a98')], .12, .5, shadow=.7)
        glow(x, z+s*.3, 47-k*2, s*1.8, s*1.8, '#ffb0a0', .2)

def angler():
    """Works nights."""
    b = Board('sway:4:.6:44:.1', 50)
    b.put(poly((30, 17), (24, 22.5), (25.5, 17), (23.5, 12)), '#2b5a68', .12, .4, shadow=.6)
    b.put(scale(disk(39, 17, 7, 18), 1.4, .95), [(10, '#1f4656'), (24, '#3f7480')], .2, .4, shadow=1)
    b.put(poly((49, 15.2), (42, 14.2), (44, 12.6), (47.6, 12.8)), '#10262f', .06)
    for i in range(4): b.put(poly((43+i*1.5, 14.5), (43.9+i*1.5, 14.7), (43.5+i*1.5, 13.4)), '#f0e2b8', 0)
    b.put(disk(44.4, 19, 1.2, 12), '#f0e2b8', .06)
    b.put(disk(44.7, 19, .55, 8), '#10262f', 0)
    b.put(line([(41, 23), (45, 27.5), (50.5, 26.5), (52, 23.6)], .3), '#3f7480', .04)
    b.put(disk(52, 22.9, .9, 10), '#fff0c0', 0)
    glow(52, 22.9, 49, 6, 6, '#ffd890', .5)

STAGES = dict(
    Stage_Farm=dict(house=farmhouse, passer=geese, sky=['#102a24', '#1d4638', '#3a6a50', '#6f9a68', '#c0cf90', '#f4ecb8'], kelp='#8a9a50', ray=(.8, .85, .4), air=[.32, .42, .34]),
    Stage_Garden=dict(house=dome, passer=turtle, sky=['#06281f', '#0d4a3c', '#1f7a62', '#4fb08a', '#a8e0b0', '#eef6cc'], kelp='#5fb070', ray=(.4, .95, .6), air=[.22, .46, .38]),
    Stage_Foundry=dict(house=works, passer=jellies, sky=['#161a30', '#2a3048', '#4f4f6a', '#8a7080', '#d0a090', '#f4d8b0'], kelp='#7a6a70', ray=(.9, .65, .5), air=[.38, .36, .42]),
    Stage_Office=dict(house=bureau, passer=angler, sky=['#050f1e', '#0b2036', '#173c58', '#2f6480', '#6a9aac', '#b8d4d4'], kelp='#3f7484', ray=(.4, .65, .9), air=[.20, .32, .44]))
