from .parts import *


def bellbuoy():  # s8, a red buoy with a bell in its cage, rolling upright
    b = Build(leg=0.42, torso=0.40, shoulder=0.40, hip=0.10, arm=0.95, head=0.95)
    n = b.neck
    red, w = rgb('A8566A'), BONE
    base = loft(
        [
            (0.0, 0.16, 0.16, 0.16),
            (0.05, 0.30, 0.30, 0.30),
            (0.18, 0.44, 0.44, 0.44),
            (0.34, 0.49, 0.49, 0.49),
            (0.46, 0.48, 0.48, 0.48),
            (0.58, 0.42, 0.42, 0.42),
            (0.62, 0.36, 0.36, 0.36),
        ],
        [shade(red, 0.7), shade(red, 0.85), red, w, red, shade(red, 1.1)],
        18,
        2.0,
    )
    base.w = [(lambda t: {'LFoot': (1 - t) / 2, 'RFoot': (1 - t) / 2, 'Pelvis': t})(min(1, max(0, (p.y - 0.02) / 0.40))) for p in base.v]
    out = [base] + [
        blob((math.sin(a) * 0.455, 0.52, math.cos(a) * 0.455), 0.028, METAL, 5, 3, bone='Pelvis') for a in [j * math.pi / 6 for j in range(12)]
    ]
    out += [
        tube([(-0.065, 0.445, 0.482), (0.065, 0.445, 0.482)], [0.020] * 2, INK, 5, bone='Pelvis'),
        tube([(0.060, 0.445, 0.482), (-0.015, 0.352, 0.490)], [0.020] * 2, INK, 5, bone='Pelvis'),
    ]  # a seven
    # the one inside, with the bell for a hat
    out += (
        [blob((0, n + 0.03, 0.0), (0.24, 0.26, 0.22), SOFT, 12, 8, bone='Head')]
        + eyes(b, n + 0.075, 0.165, 0.108, 0.090, 12, -24)
        + mouth(b, n - 0.055, 0.212, 0.06)
    )
    b.bones['Hair'] = ('Head', V((0, n + 0.58, 0)))
    brass = rgb('B59A63', 0.5)
    out += [
        tube(
            [(0, n + 0.17, 0), (0, n + 0.20, 0), (0, n + 0.33, 0), (0, n + 0.46, 0), (0, n + 0.51, 0)],
            [0.30, 0.285, 0.215, 0.175, 0.08],
            [shade(brass, 1.1), brass, brass, shade(brass, 0.9)],
            14,
            dome=0.02,
            bone='Hair',
        ),
        up(n + 0.50, n + 0.62, 0.028, 0.028, DARK, 'Hair', 6),
    ]
    for a in [math.pi / 4 + j * math.pi / 2 for j in range(4)]:
        out.append(
            tube(
                [
                    (math.sin(a) * 0.37, 0.60, math.cos(a) * 0.37),
                    (math.sin(a) * 0.36, n + 0.22, math.cos(a) * 0.36),
                    (math.sin(a) * 0.15, n + 0.64, math.cos(a) * 0.15),
                ],
                [0.030, 0.028, 0.026],
                red,
                6,
            ).along((0.62, 'Pelvis'), (n, 'Head'))
        )
    out += [
        tube(
            [(math.sin(a) * 0.365, n + 0.20, math.cos(a) * 0.365) for a in [0.9 + j * (2 * math.pi - 1.8) / 11 for j in range(12)]],
            [0.020] * 12,
            red,
            5,
            bone='Head',
        )
    ]
    out += [
        up(n + 0.62, n + 0.68, 0.20, 0.17, red, 'Head', 10),
        blob((0, n + 0.74, 0), (0.075, 0.085, 0.075), GLOW, 9, 6, bone='Head'),
        up(n + 0.80, n + 0.83, 0.07, 0.05, DARK, 'Head', 8),
    ]
    return b, out + arms(b, SOFT, PALM, 0.078, 1.32), 'melee hop'


def foghorn():  # s9, a brass horn on three crutches, a coat of fog
    b = CrabRig(body=0.72, arm=(0.24, 0.86, 0.16, 0.46, 0.80, 0.34), reach=(0.20, 0.78, 0.38, 0.74))
    for N, k in (('L', 1), ('R', -1)):
        b.bones[N + 'Thigh'] = ('Pelvis', V((k * 0.22, 0.80, 0.12)))
        b.bones[N + 'Calf'] = (N + 'Thigh', V((k * 0.34, 0.72, 0.20)))
    b.bones['LThigh2'] = ('Pelvis', V((0.02, 0.80, -0.22)))
    b.bones['LCalf2'] = ('LThigh2', V((0.03, 0.72, -0.34)))
    out = []
    for t, c, f, N in (
        ('LThigh', 'LCalf', (0.47, 0, 0.30), 1),
        ('RThigh', 'RCalf', (-0.47, 0, 0.30), -1),
        ('LThigh2', 'LCalf2', (0.05, 0, -0.52), 0),
    ):
        top, foot = b.bones[t][1], V(f)
        d = (foot - top).normalized()
        side = d.cross(V((0, 0, 1) if N else (1, 0, 0))).cross(d).normalized() * 0.10
        out += [
            tube([top - d * 0.02 - side, top + d * 0.42, foot], [0.026, 0.032, 0.028], WOOD, 6, bone=c),
            tube([top - d * 0.02 + side, top + d * 0.42], [0.026, 0.028], shade(WOOD, 0.9), 6, bone=c),
            tube([top - side * 1.4, top + side * 1.4], [0.045, 0.045], RUST, 7, bone=c, dome=0.015),
            tube([foot - d * 0.09, foot], [0.042, 0.050], DARK, 7, bone=c),
        ]
    fog = rgb('CFCBE0')
    for i in range(22):  # the coat
        a, k = 2.4 * i, i / 21
        r = 0.30 - 0.10 * k
        out.append(
            blob(
                (math.sin(a) * r, 0.66 + 0.34 * k, math.cos(a) * r * 0.9),
                (0.155 - 0.03 * k, 0.125, 0.145 - 0.03 * k),
                shade(fog, 0.90 + 0.05 * (i % 3)),
                8,
                5,
                bone='Pelvis' if i < 11 else 'Spine1',
            )
        )
    out += [lock([(k * 0.16, 0.62, -0.14), (k * 0.24, 0.46, -0.24), (k * 0.20, 0.34, -0.34)], 0.12, shade(fog, 0.92), 'Pelvis', 7) for k in (1, -1)]
    # the horn
    b.bones['Spine1'] = ('Spine', V((0, 0.84, 0)))
    b.bones['Head'] = ('Pelvis', V((0, 1.02, 0)))
    brass = rgb('B8965A', 0.5)
    out += [
        tube(
            [(0, 0.86, -0.06), (0, 1.06, -0.14), (0, 1.24, -0.10), (0, 1.31, 0.06), (0, 1.33, 0.20), (0, 1.34, 0.34), (0, 1.345, 0.40)],
            [0.10, 0.115, 0.135, 0.17, 0.235, 0.375, 0.42],
            [brass, brass, shade(brass, 1.06), brass, brass, shade(brass, 1.12)],
            16,
            bone='Head',
        )
    ]
    out += [
        tube([(0, 1.345, 0.385), (0, 1.345, 0.412)], [0.415, 0.365], rgb('D9BF84', 0.5), 16, bone='Head'),
        tube([(0, 1.345, 0.39), (0, 1.345, 0.418)], [0.355, 0.345], DARKIN, 16, bone='Head'),
    ]
    out += eyes(b, 1.39, 0.395, 0.128, 0.098, 18, 0) + fingers((0.10, 1.03, 0.415), 1, 3, 0.034) + fingers((-0.10, 1.03, 0.415), -1, 3, 0.034)
    out += [
        tube(
            [(x * 0.07, 1.215 - 0.012 * (1 - x * x), 0.435) for x in (-1, -0.5, 0, 0.5, 1)],
            [0.006, 0.014, 0.016, 0.014, 0.006],
            rgb('8E7CC4'),
            6,
            bone='Mouth',
        )
    ]
    b.bones['Mouth'] = ('Head', V((0, 1.21, 0.43)))
    b.bones['A'] = ('Head', V((0, 1.34, 0.55)))
    b.bones['Hair'] = ('Head', V((0, 1.42, -0.12)))
    out += [
        tube([(0, 1.30, -0.13), (0, 1.44, -0.17)], [0.03, 0.03], DARK, 6, bone='Head'),
        tube([(-0.09, 1.45, -0.17), (0.09, 1.45, -0.17)], [0.034, 0.034], RUST, 7, dome=0.012, bone='Head'),
    ]
    b.bones['kong'] = ('Footsteps', V((0, 2.0, 0)))
    return b, out, 'shoot', 'crab'


def oldtoll():  # s15, a cracked church bell carried by its own ropes
    b = CrabRig(body=0.86, arm=(0.60, 1.62, 0.14, 1.00, 1.42, 0.40), reach=(0.52, 0.46, 1.02, 1.02), big=1.9)
    y = 0.62
    b.bones['Spine'] = ('Pelvis', V((0, 2.05, 0)))
    b.bones['Spine1'] = ('Spine', V((0, 2.06, 0)))
    b.bones['Head'] = ('Spine1', V((0, 1.40, 0.2)))
    bell, lip = rgb('8C8A72', 0.5), rgb('A6A07E', 0.5)
    rows = [
        (y, 0.80, 0.80, 0.80),
        (y + 0.09, 0.79, 0.79, 0.79),
        (y + 0.16, 0.73, 0.73, 0.73),
        (y + 0.42, 0.60, 0.60, 0.60),
        (y + 0.80, 0.53, 0.53, 0.53),
        (y + 1.10, 0.49, 0.49, 0.49),
        (y + 1.24, 0.40, 0.40, 0.40),
        (y + 1.31, 0.22, 0.22, 0.22),
    ]
    out = [loft(rows, [lip, shade(bell, 0.9), bell, bell, bell, bell, shade(bell, 1.08)], 22, 2.0, top=0.03, bottom=-0.25, bone='Spine1')]
    b.rows = rows
    at = lambda a, h, o=0.0: V((math.sin(a) * (around(b, h)[1] + o), h, math.cos(a) * (around(b, h)[1] + o)))
    out += [tube([at(j * math.pi / 11, h, 0.0) for j in range(23)], [0.026] * 23, lip, 6, bone='Spine1') for h in (y + 0.50, y + 0.56, y + 1.08)]
    # the crack: torn open just wide enough to look out
    ey = y + 0.80
    hole = [
        (-0.33, 0.01),
        (-0.22, 0.155),
        (-0.10, 0.13),
        (0.01, 0.20),
        (0.13, 0.14),
        (0.27, 0.13),
        (0.35, -0.03),
        (0.19, -0.15),
        (0.05, -0.11),
        (-0.07, -0.17),
        (-0.22, -0.13),
    ]
    f = Part([at(x / 0.53, ey + dy, 0.016) for x, dy in hole] + [at(0, ey, 0.016)], [((i + 1) % 11, i, 11) for i in range(11)], DARKIN, 'Spine1')
    f.open = True
    out.append(f)
    for pts in (
        [(0.02, 0.13), (0.07, 0.24), (0.00, 0.33), (0.05, 0.44)],
        [(-0.06, -0.12), (-0.13, -0.24), (-0.05, -0.37), (-0.12, -0.52), (-0.06, -0.70), (-0.09, -0.80)],
        [(0.29, 0.03), (0.37, 0.09), (0.44, 0.05)],
    ):
        out.append(
            tube(
                [at(x / 0.55, ey + dy, 0.010) for x, dy in pts],
                [0.030 - 0.020 * i / (len(pts) - 1) for i in range(len(pts))],
                DARKIN,
                4,
                bone='Spine1',
            )
        )
    out += (
        eyes(b, ey + 0.005, 0.485, 0.125, 0.104, 18, 0, bone='Spine1')
        + fingers((0.17, ey - 0.135, 0.53), 1, 2, 0.038, 'Spine1')
        + fingers((-0.20, ey - 0.115, 0.515), -1, 2, 0.038, 'Spine1')
    )
    b.bones['Mouth'] = ('Spine1', V((0, ey - 0.3, 0.5)))
    # clapper, yoke, a nest where the cross was
    b.bones['Hair'] = ('Spine1', V((0, y + 0.60, 0)))
    out += [up(y - 0.22, y + 0.30, 0.055, 0.04, DARK, 'Hair', 7), blob((0, y - 0.26, 0), 0.155, IRON, 10, 7, bone='Hair')]
    top = y + 1.31
    out += [up(top, top + 0.12, 0.11, 0.11, DARK, 'Spine1', 9), box((0, top + 0.20, 0), (1.16, 0.19, 0.24), WOOD, 0.03, 'Spine1')] + [
        box((k * 0.40, top + 0.20, 0), (0.07, 0.215, 0.265), DARK, 0.01, 'Spine1') for k in (1, -1)
    ]
    out += [
        tube(
            [(math.sin(a) * 0.16, top + 0.33 + 0.02 * (i % 2), math.cos(a) * 0.13) for a in [j * math.pi / 5 for j in range(11)]],
            [0.042] * 11,
            rgb('8A7258') if i % 2 else rgb('A58C6C'),
            5,
            bone='Spine1',
        ).move(y=0.045 * i)
        for i in range(2)
    ] + [blob((x, top + 0.40, z), (0.05, 0.062, 0.05), rgb('CFE3E6'), 7, 5, bone='Spine1') for x, z in ((-0.05, 0.03), (0.055, 0.04), (0.0, -0.05))]
    # ropes: six legs, two arms with woollen grips for fists
    for q, N in ((1, 'L'), (-1, 'R')):
        for w in ('', '2', '3'):
            t, c = b.bones[N + 'Thigh' + w][1], b.bones[N + 'Calf' + w][1]
            foot = V((c.x + q * 0.16, 0.05, c.z * 1.12))
            out += [
                tube([t, t.lerp(c, 0.5) + V((q * 0.07, -0.05, 0)), c], [0.060, 0.062, 0.058], ROPE, 7, bone=N + 'Thigh' + w, dome=0.03),
                tube([c, c.lerp(foot, 0.5) + V((q * 0.05, 0, 0)), foot], [0.060, 0.056, 0.052], shade(ROPE, 0.93), 7, bone=N + 'Calf' + w, dome=0.02),
                blob(foot + V((0, 0.02, 0)), (0.095, 0.075, 0.095), shade(ROPE, 0.85), 8, 5, bone=N + 'Calf' + w),
            ]
        u, f_, h = (b.bones[N + n][1] for n in ('UpperArm', 'Forearm', 'hand'))
        yoke = V((q * 0.55, top + 0.16, 0.02))
        out += [tube([yoke, u + V((q * 0.10, 0.10, 0.05)), f_], [0.050, 0.052, 0.050], ROPE, 7, bone=N + 'UpperArm', dome=0.02)]
        out += [
            tube(
                [
                    f_ + V((0, -0.03, 0)),
                    f_ + V((0, 0.08, 0.02)),
                    f_ + V((0, 0.22, 0.03)),
                    f_ + V((0, 0.36, 0.04)),
                    f_ + V((0, 0.50, 0.05)),
                    f_ + V((0, 0.60, 0.05)),
                ],
                [0.05, 0.125, 0.14, 0.14, 0.13, 0.07],
                [PLUM, BONE, PLUM, BONE, PLUM],
                10,
                bone=N + 'Forearm',
                dome=0.03,
            ),
            tube(
                [f_ + V((0, 0.60, 0.05)), f_ + V((q * 0.07, 0.74, 0.05)), f_ + V((q * 0.15, 0.66, 0.06))],
                [0.04, 0.036, 0.030],
                ROPE,
                6,
                bone=N + 'Forearm',
                dome=0.015,
            ),
        ]
    b.bones['A'] = ('Spine1', V((0, ey, 0.75)))
    b.bones['C'] = ('Spine1', V((0, ey, 0.55)))
    b.bones['TX'] = ('Spine1', V((0, ey, 0)))
    return b, out, 'shoot', 'crab'
