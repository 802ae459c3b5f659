# Carved boards for the paper theatre. Everything is drawn on the picture the player sees: x -8.5 to 8.5, z -1.6 to 8,
# floor at 0. A board at depth y is enlarged so that it stands exactly there. Needs the Debian package python3-shapely.
import os, sys, json
sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '../ship'))
import kit
from kit import *
from mathutils.geometry import tessellate_polygon
from shapely.geometry import Polygon, LineString, Point, box as rect
from shapely.ops import unary_union as union
from shapely.affinity import translate, rotate, scale

EYE, AWAY = 3.2, 13.14                            # height and distance of the fight camera; AWAY 0: world units
SIZE, RIGHT, UP = 1, 0, 0                         # then shapes can be drawn small and be placed enlarged
boards = {}
cards = []                                        # more soft lights, each list a mesh of its own: rain, sun rays

def begin(seed):
    """An empty theatre before the fight camera."""
    global AWAY, SIZE, RIGHT, UP
    reset(True, seed)
    boards.clear()
    cards.clear()
    AWAY, SIZE, RIGHT, UP = 13.14, 1, 0, 0

def deep(x, z, y):
    if not AWAY: return RIGHT+x*SIZE, y, UP+z*SIZE
    s = (AWAY+y)/AWAY
    return x*s, y, EYE+(z-EYE)*s

def rings(p):
    if p.is_empty: return []
    if hasattr(p, 'geoms'): return [q for g in p.geoms for q in rings(g)]
    return [p] if isinstance(p, Polygon) and p.area > 1e-5 else []

def triangles(p):
    """The corners of a shape's triangles, all of them turned to the viewer."""
    loops = [list(r.coords)[:-1] for r in (p.exterior, *p.interiors)]
    flat = [c for l in loops for c in l]
    for t in tessellate_polygon([[Vector((x, z, 0)) for x, z in l] for l in loops]):
        a, b, c = [flat[i] for i in t]
        yield (c, b, a) if (b[0]-a[0])*(c[1]-a[1])-(b[1]-a[1])*(c[0]-a[0]) < 0 else (a, b, c)

class Board:
    """One mesh of the theatre. The name says how it moves: 'sway:x:z:seconds:phase', 'rock:x:z:degrees:seconds'."""
    def __init__(s, name, y):
        s.name, s.y, s.step = name, y, 0
        s.P, s.K, s.F = [], [], []                 # painted faces
        s.SP, s.SU, s.SF = [], [], []              # soft shadow on what stands behind
        boards[name+'@%g' % y] = s
    def face(s, pts, cols, y=None):
        y = s.y-s.step*.004 if y is None else y
        s.F.append([len(s.P)+i for i in range(len(pts))])
        s.P += [deep(x, z, y) for x, z in pts]
        s.K += [paint(c) for c in cols]
    def put(s, poly, paints, rim=.035, light=.5, dark=.35, shadow=0):
        """A shape. paints = colour, or [(height, colour) ...] from below. rim = width of the carved edge, lit from the upper left.
        shadow = how far it throws a soft shadow on the boards behind."""
        if isinstance(paints, str): paints = [(-99, paints), (99, paints)]
        def tone(z):
            for (a, c), (b, d) in zip(paints, paints[1:]):
                if z <= b: return lerphex(c, d, min(1, max(0, (z-a)/(b-a+1e-9))))
            return paints[-1][1]
        s.step += 1
        for p in rings(poly):
            cuts = [z for z, _ in paints if p.bounds[1]+.01 < z < p.bounds[3]-.01]
            lev = [p.bounds[1]-1]+cuts+[p.bounds[3]+1]
            for a, b in zip(lev, lev[1:]):
                for q in rings(p.intersection(rect(p.bounds[0]-1, a, p.bounds[2]+1, b))) if cuts else [p]:
                    for t in triangles(q): s.face(t, [tone(z) for _, z in t])
            if rim:
                for hole, r in enumerate((p.exterior, *p.interiors)):
                    c = list(r.coords)[:-1]
                    if r.is_ccw == (hole > 0): c = c[::-1]
                    n = len(c)
                    N = []
                    for i in range(n):
                        dx, dz = c[(i+1) % n][0]-c[i][0], c[(i+1) % n][1]-c[i][1]
                        L = math.hypot(dx, dz)+1e-9
                        N.append((dz/L, -dx/L))    # outward
                    I = []
                    for i in range(n):
                        a, b = N[i-1], N[i]
                        k = min(2.5, 1/max(.1, (1+a[0]*b[0]+a[1]*b[1])/2)**.5)
                        m = ((a[0]+b[0]), (a[1]+b[1]))
                        L = math.hypot(*m)+1e-9
                        I.append((c[i][0]-m[0]/L*rim*k, c[i][1]-m[1]/L*rim*k))
                    s.step += .5
                    for i in range(n):
                        j = (i+1) % n
                        f = N[i][0]*-.5+N[i][1]*.86
                        e = [lerphex(tone(q[1]), '#ffe9c4', light*f) if f > 0 else lerphex(tone(q[1]), '#0c1c2a', dark*-f) for q in (c[i], c[j])]
                        s.face([c[i], c[j], I[j], I[i]], [e[0], e[1], e[1], e[0]])
                    s.step -= .5
            if shadow: s.shade(p, shadow)
    def shade(s, p, w):
        q = translate(p.simplify(.02), w*.35, -w*.3)
        for g, soft in ((q, 0), (q.buffer(w, 3).difference(q), 1)):
            for r in rings(g):
                for t in triangles(r):
                    s.SF.append([len(s.SP)+i for i in range(3)])
                    s.SP += [deep(*c, s.y+.06) for c in t]
                    s.SU += [(1 if soft and q.distance(Point(c)) > w*.3 else 0, 0, 0) for c in t]
    def write(s, info):
        n = len(s.P)
        info[s.name] = write(s.name, s.P, [(0, -1, 0)]*n, np.c_[np.ones((n, 3)), np.zeros(n)], np.array(s.K), np.zeros(n), s.F)

def stage(path, name, light, samples=64):
    """Bakes the groups of the kit, adds the boards and writes model and light of a place."""
    plain = kit.save
    away = lambda g: g[0][1] > 4.8 or not AWAY      # lights of the boards: pictures without floor keep them
    far = [g for g in glows if away(g)]
    glows[:] = [g for g in glows if not away(g)]
    if far: cards.append(('glowfar', [(p[0], p[1]-.3, p[2], w, h, c) for p, c, w, h in far]))
    def save(p, info):
        still = {}
        order = sorted((b for b in boards.values() if b.F), key=lambda b: b.y)
        for i, b in enumerate(order):
            b.name = f'{i:02d}:{b.name}'
            b.write(info)
            if b.SF:
                key = 'shade:'+(b.name if ':still' not in b.name else 'still')
                still.setdefault(key, [[], [], []])
                P, U, F = still[key]
                F += [[len(P)+k for k in f] for f in b.SF]
                P += b.SP
                U += b.SU
        for k, (P, U, F) in still.items():
            info[k] = write(k, P, [(0, -1, 0)]*len(P), np.array([(.62, .58, .5, 1)]*len(P)), np.array(U, float), np.zeros(len(P)), F)
        for k, L in cards: info[k] = write_cards(k, L)
        plain(p, info)
        print('EXPORT', name, len(info), 'meshes')
    kit.save = save
    export(f'{path}/{name}.glb', samples)
    kit.save = plain
    json.dump(light, open(f'{path}/{name}.json', 'w'))

# ---------------------------------------------------------------- shapes
def poly(*p): return Polygon(p).buffer(0)
def disk(x, z, r, n=12): return Point(x, z).buffer(r, n)
def line(pts, w, cap=2): return LineString(pts).buffer(w/2, 3, cap_style=cap, join_style=1)
def door(cx, w, h, z0, n=8): return Polygon(arch(w, h, cx, z0, n)).buffer(0)
def hills(x0, x1, z, amp, wave, low=-6, seed=1, n=60):
    r = random.Random(seed)
    ph = [r.uniform(0, 6.3) for _ in range(3)]
    top = [(x0+(x1-x0)*i/n, 0) for i in range(n+1)]
    top = [(x, z+amp*(math.sin(x/wave+ph[0])+.5*math.sin(x/wave*2.3+ph[1])+.25*math.sin(x/wave*4.1+ph[2]))/1.75) for x, _ in top]
    return poly((x0, low), (x1, low), *top[::-1])
def swell(x0, x1, z, amp, lam):
    """Carved waves: sharp crests, round valleys."""
    n = int((x1-x0)/lam*5)
    return poly((x0, -6), (x1, -6), *[(x1-(x1-x0)*i/n, z+amp*(1-abs(math.sin(math.pi*(x1-(x1-x0)*i/n)/lam)))**1.3) for i in range(n+1)])
def cloud(x, z, w, h, seed=1):
    r = random.Random(seed)
    n = max(3, int(w/1.1))
    parts = [rect(x-w/2, z, x+w/2, z+h*.35)]
    for k in range(n):
        f = (k+.5)/n
        R = w/n*.72
        parts.append(scale(disk(x-w/2+w*f, z+h*(.2+.55*(1-abs(2*f-1)**1.6)*r.uniform(.7, 1.1)), R, 8), 1.15, min(1, h*.45/R)))
    return union(parts).intersection(rect(x-w, z, x+w, z+9)).buffer(.03, 2)
def glow(x, z, y, w, h, c, k=.4):
    """Soft light at a place of the picture."""
    X, Y, Z = deep(x, z, y)
    s = (AWAY+y)/AWAY if AWAY else SIZE
    halo((X, Y, Z), w*s, h*s, c, k)
def sky(bands): Board('still', 40).put(rect(-14, -5, 14, 14), bands, 0)
