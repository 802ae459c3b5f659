"""What strays share: the soft one with its eyes, lids and fingers, and the ropes, rivets and iron around it."""
import math
from mathutils import Vector as V
from crew import *
from hands import held
from rig import Build
from stray_rigs import CrabRig, FloatRig, TENT

SOFT, PALM, DARKIN, GUM = rgb('7463AE'), rgb('B6A5DC'), rgb('2B2547'), rgb('2A1A3C')  # the soft one
GLOW, BONE, RUST, IRON = rgb('D3FF5A', 0), rgb('E4DCCB'), rgb('9A5F4C'), rgb('59647F', 0.5)
MOSS, WOOD, PLUM = rgb('75805A'), rgb('9C7F6A'), rgb('8A5C8C')
SOFTD = shade(SOFT, 0.78)


def glass(p):
    """Clear glass: the shader draws only rim and gleam. Its own group, so it throws no shade on what is inside."""
    p.c = [(c[0], c[1], c[2], 0.68) for c in p.c]
    p.group = 8
    return p


def gleam(path, r=0.016, bone='Head'):
    return [tube(path, [r * 0.4] + [r] * (len(path) - 2) + [r * 0.4], rgb('FFFFFF', 0), 5, bone=bone)]


def eyes(b, y, z, gap=0.13, r=0.085, sad=16, shut=0, lid=SOFTD, bone='Head'):
    """Two lime eyes with big pupils; lids that slope outward look worried, not wicked."""
    b.bones['Lids'] = (bone, V((0, y, z)))
    out = []
    for q in (1, -1):
        e = V((q * gap, y, z))
        out += [
            blob(e, r, GLOW, 10, 6, bone=bone),
            blob((e.x - q * r * 0.16, e.y - r * 0.04, e.z + r * 0.68), (r * 0.46, r * 0.60, r * 0.40), INK, 8, 5, bone=bone),
            blob((e.x - q * r * 0.16 + r * 0.18, e.y + r * 0.24, e.z + r * 1.02), (r * 0.16, r * 0.17, r * 0.1), rgb('FFFFFF', 0), 5, 3, bone=bone),
            blob(e, r * 1.13, lid, 10, 4, bone='Lids', cut=(0, 90)).turn(x=-30 + shut, z=-q * sad, at=e),
        ]
    return out


def fingers(at, side, n=3, r=0.032, bone='Head', step=0.062, over=0.05):
    """Fingertips that hold on to a rim from inside."""
    x, y, z = at
    return [
        tube(
            [(x + side * i * step, y - 0.01, z - 0.03), (x + side * i * step, y + over, z + 0.005), (x + side * i * step, y - 0.02, z + 0.045)],
            [r * 0.9, r, r * 0.85],
            PALM if i % 2 else shade(PALM, 0.95),
            6,
            dome=r * 0.6,
            bone=bone,
        )
        for i in range(n)
    ]


def mouth(b, y, z, w=0.10, r=0.013):
    """A thin dark line that the clips stretch open."""
    b.bones['Mouth'] = ('Head', V((0, y, z)))
    return [
        tube(
            [(x * w, y - 0.012 * (1 - x * x), z - 0.02 * x * x) for x in (-1, -0.5, 0, 0.5, 1)],
            [r * 0.4, r, r * 1.1, r, r * 0.4],
            GUM,
            6,
            bone='Mouth',
        )
    ]


def ringrope(r, y, col=ROPE, thick=0.035, turns=2, bone='Spine', z=0.0, deep=None):
    deep = deep or r
    return [
        tube(
            [(math.sin(a) * r, y + i * thick * 1.7, z + math.cos(a) * deep) for a in [k * math.pi / 7 for k in range(15)]],
            [thick] * 15,
            col if i % 2 else shade(col, 0.93),
            6,
            bone=bone,
        )
        for i in range(turns)
    ]


def up(y0, y1, r0, r1, col, bone, n=10):
    return tube([(0, y0, 0), (0, y1, 0)], [r0, r1], col, n, bone=bone)


def rivets(r, y, n, bone, size=0.02, col=METAL):
    return [
        blob((math.sin(a) * r, y, math.cos(a) * r), size, col, 5, 3, bone=bone)
        for a in [2 * math.pi * (i + 0.5) / n for i in range(n)]
        if math.cos(a) > -0.2  # nobody sees the back
    ]


def foot50(p):
    """Base plate under both feet: follows them half and half."""
    p.w = [{'LFoot': 0.5, 'RFoot': 0.5}] * len(p.v)
    return p


def spit_from(b, at):
    b.bones['A'] = ('Head', V(at))


def ropes(b, cord, cork):
    out = []
    for q, N in ((1, 'L'), (-1, 'R')):
        u = b.bones[N + 'UpperArm'][1]
        out.append(
            tube(
                [u + V((-q * 0.05, 0.02, -0.04)), (q * 0.39, 0.80, 0.18), (q * 0.38, 0.55, 0.20), (q * 0.37, 0.44, 0.23)],
                [0.040, 0.036, 0.034, 0.034],
                cord,
                7,
                dome=0.01,
            ).along((0.50, N + 'hand'), (0.62, N + 'Forearm'), (0.86, N + 'UpperArm'))
        )
        out += [blob((q * 0.37, 0.42, 0.24), (0.080, 0.085, 0.080), PALM, 8, 5, bone=N + 'hand')]
        out += [
            tube(
                [(q * 0.37 + dx, 0.40, 0.25 + dz), (q * 0.37 + dx * 1.5, 0.31, 0.28 + dz * 1.6)],
                [0.028, 0.022],
                shade(PALM, 0.95),
                5,
                dome=0.015,
                bone=N + 'hand',
            )
            for dx, dz in ((-0.045, 0.01), (0, 0.035), (0.045, 0.01))
        ]
    for i, (x, z) in enumerate(TENT):
        out.append(
            tube(
                [(x, 1.0, z), (x * 1.05, 0.78, z), (x * 1.0, 0.54, z), (x * 1.1, 0.32, z * 1.2), (x * 1.2, 0.24, z * 1.3)],
                [0.030, 0.028, 0.026, 0.024, 0.024],
                cord if i % 2 else shade(cord, 0.9),
                6,
            ).along((0.44, f'T{i}2'), (0.66, f'T{i}1'), (0.88, f'T{i}0'))
        )
        out += [blob((x * 1.2, 0.215, z * 1.3), (0.058, 0.048, 0.058), cork, 7, 4, bone=f'T{i}2')]
    return out


def ironarms(b, col, joint, r=0.10, hand=1.0):
    out = []
    x, s, e, w = b.shoulder, b.sy, b.elbow, b.wrist
    for k, N in ((1, 'L'), (-1, 'R')):
        g = len(out)
        out += [
            blob((k * x, s, 0), r * 1.45, joint, 10, 6, bone=N + 'UpperArm'),
            tube([(k * x, s - 0.03, 0), (k * x, e + 0.03, 0)], [(r * 0.9, r)] * 2, col, 8, 4, bone=N + 'UpperArm'),
            blob((k * x, e, 0), r * 1.12, joint, 9, 5, bone=N + 'Forearm'),
            tube(
                [(k * x, e - 0.02, 0), (k * x, w + 0.01, 0)], [(r * 0.85, r * 0.95), (r * 1.12, r * 1.2)], shade(col, 0.93), 8, 4, bone=N + 'Forearm'
            ),
            blob((k * x, w - 0.085 * hand, 0.01), (0.085 * hand, 0.105 * hand, 0.10 * hand), PALM, 9, 6, 2.6, bone=N + 'hand'),
            tube(
                [(k * (x - 0.045), w - 0.04, 0.06 * hand), (k * (x - 0.07), w - 0.09, 0.105 * hand), (k * (x - 0.04), w - 0.13, 0.12 * hand)],
                [0.034 * hand, 0.038 * hand, 0.030 * hand],
                shade(PALM, 0.95),
                6,
                dome=0.015,
                bone=N + 'hand',
            ),
        ]
        for p in out[g:]:
            p.group = 1 if k > 0 else 2
    return out
