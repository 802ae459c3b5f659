from .parts import *


def crablegs(b, col, deep, thick=1.0):
    out = []
    for q, N in ((1, 'L'), (-1, 'R')):
        for i in (1, 2, 3):
            w = '' if i == 1 else str(i)
            t, c = b.bones[N + 'Thigh' + w][1], b.bones[N + 'Calf' + w][1]
            f = V((c.x + (c.x - t.x) * 0.42, 0, c.z * 1.12))
            out += [
                tube(
                    [t, (t + c) / 2 + V((0, 0.03, 0)), c],
                    [0.046 * thick, 0.058 * thick, 0.048 * thick],
                    col,
                    7,
                    bone=N + 'Thigh' + w,
                    dome=0.03 * thick,
                ),
                tube([c, c.lerp(f, 0.5) + V((q * 0.03, 0.02, 0)), f], [0.050 * thick, 0.044 * thick, 0.012 * thick], deep, 7, bone=N + 'Calf' + w),
            ]
    return out


def claws(b, col, pale, big=1.0):
    out = []
    for q, N in ((1, 'L'), (-1, 'R')):
        u, f, h = (b.bones[N + n][1] for n in ('UpperArm', 'Forearm', 'hand'))
        k = big * (1.22 if q < 0 else 1.0)
        out += [
            tube([u, (u + f) / 2 + V((0, 0.03, 0)), f], [0.05 * big, 0.058 * big, 0.052 * big], col, 8, bone=N + 'UpperArm', dome=0.02),
            blob(f + V((0, 0.08 * k, 0.02)), (0.10 * k, 0.115 * k, 0.085 * k), col, 9, 6, 2.3, bone=N + 'Forearm'),
            tube(
                [
                    f + V((q * 0.04 * k, 0.13 * k, 0.03)),
                    f + V((q * 0.095 * k, 0.24 * k, 0.04)),
                    f + V((q * 0.07 * k, 0.35 * k, 0.05)),
                    f + V((-q * 0.01, 0.42 * k, 0.055)),
                ],
                [(0.058 * k, 0.048), (0.065 * k, 0.048), (0.045 * k, 0.035), 0.008],
                col,
                7,
                bone=N + 'Forearm',
            ),
            tube(
                [
                    h + V((q * 0.01, -0.04 * k, 0.01)),
                    h + V((-q * 0.05 * k, 0.04 * k, 0.02)),
                    h + V((-q * 0.04 * k, 0.12 * k, 0.03)),
                    h + V((q * 0.01, 0.18 * k, 0.035)),
                ],
                [0.04 * k, (0.042 * k, 0.04), (0.032 * k, 0.032), 0.008],
                pale,
                7,
                bone=N + 'hand',
                dome=0.015,
            ),
        ]
    return out


def lampling():  # s1, a ship's lantern on six crab legs
    b = CrabRig(body=0.46, arm=(0.30, 0.46, 0.20, 0.52, 0.47, 0.36), reach=(0.26, 0.40, 0.56, 0.52))
    b.bones['Head'] = ('Pelvis', V((0, 0.62, 0.02)))
    b.bones['Hair'] = ('Spine1', V((0, 1.30, 0)))
    b.bones['A'] = ('Pelvis', V((0, 0.80, 0.36)))
    brass = rgb('A98A5C', 0.5)
    out = [
        up(0.36, 0.42, 0.22, 0.34, brass, 'Pelvis', 12),
        up(0.42, 0.52, 0.35, 0.33, shade(brass, 0.85), 'Pelvis', 12),
        up(0.30, 0.37, 0.13, 0.2, DARK, 'Pelvis', 9),
    ]
    out += [blob((0, 0.74, -0.02), (0.235, 0.27, 0.21), SOFT, 12, 8, bone='Head')]  # who lives here
    out += eyes(b, 0.80, 0.165, 0.105, 0.088, 16, -12) + mouth(b, 0.655, 0.205, 0.055)
    out += fingers((0.09, 0.545, 0.245), 1, bone='Pelvis') + fingers((-0.09, 0.545, 0.245), -1, bone='Pelvis')
    out += [lock([(0.0, 0.98, -0.02), (0.02, 1.07, -0.02), (-0.01, 1.15, 0.0)], 0.055, GLOW, 'Head', 7)]  # its wick
    out += gleam([(-0.155, 0.86, 0.262), (-0.155, 0.93, 0.260), (-0.155, 1.0, 0.256)], 0.013, 'Pelvis')
    out += [glass(up(0.52, 1.06, 0.305, 0.285, rgb('DDF3EE'), 'Pelvis', 16))]
    out += [
        tube(
            [
                (math.sin(a) * 0.325, 0.50, math.cos(a) * 0.325),
                (math.sin(a) * 0.335, 0.80, math.cos(a) * 0.335),
                (math.sin(a) * 0.305, 1.08, math.cos(a) * 0.305),
            ],
            [0.022] * 3,
            brass,
            6,
            bone='Pelvis',
        )
        for a in [math.pi / 4 + i * math.pi / 2 for i in range(4)]
    ]
    out += [
        tube(
            [(0, 1.04, 0), (0, 1.10, 0), (0, 1.22, 0), (0, 1.25, 0), (0, 1.32, 0)],
            [0.345, 0.35, 0.16, 0.17, 0.14],
            [brass, shade(brass, 0.9), DARK, brass],
            12,
            dome=0.05,
            bone='Pelvis',
        )
    ]
    out += [
        tube(
            [(math.cos(a) * 0.14, 1.36 + math.sin(a) * 0.14, 0) for a in [-0.5 + i * (math.pi + 1) / 8 for i in range(9)]],
            [0.020] * 9,
            brass,
            6,
            bone='Hair',
        )
    ]
    return b, out + crablegs(b, SOFT, SOFTD, 1.0) + claws(b, SOFT, PALM, 0.86), 'shoot', 'crab'


def bollard():  # s2, an iron mooring post with stubby feet and a rope moustache
    b = Build(leg=0.32, torso=0.54, shoulder=0.345, hip=0.15, arm=0.98, head=1.0)
    iron, n = IRON, b.neck
    out = [
        loft(
            [
                (0.20, 0.36, 0.36, 0.36),
                (0.27, 0.36, 0.36, 0.36),
                (0.33, 0.27, 0.27, 0.27),
                (0.60, 0.245, 0.245, 0.245),
                (n + 0.08, 0.265, 0.265, 0.265),
                (n + 0.12, 0.29, 0.29, 0.29),
                (n + 0.16, 0.28, 0.28, 0.28),
            ],
            [iron, iron, iron, iron, shade(iron, 1.1), shade(iron, 1.1)],
            16,
            2.0,
        ).along((0.30, 'Pelvis'), (0.50, 'Spine'), (0.72, 'Spine1'), (n + 0.05, 'Head')),
        up(n + 0.14, n + 0.36, 0.225, 0.235, DARKIN, 'Head', 12),
        tube(
            [(0, n + 0.33, 0), (0, n + 0.37, 0), (0, n + 0.47, 0), (0, n + 0.57, 0), (0, n + 0.63, 0)],
            [0.30, 0.42, 0.44, 0.36, 0.18],
            [shade(iron, 0.8), iron, iron, shade(iron, 1.08)],
            16,
            dome=0.03,
            bone='Head',
        ).turn(z=-7, x=-7, at=(0, n + 0.3, 0)),
    ]
    out += eyes(b, n + 0.255, 0.205, 0.105, 0.092, -15, 6) + fingers((0.17, n + 0.165, 0.25), 1, 2) + fingers((-0.17, n + 0.165, 0.25), -1, 2)
    for q in (1, -1):  # the moustache
        out += [
            tube(
                [(0, n + 0.06, 0.29), (q * 0.13, n + 0.10, 0.30), (q * 0.27, n + 0.03, 0.25), (q * 0.33, n - 0.10, 0.21), (q * 0.31, n - 0.19, 0.20)],
                [0.05, 0.066, 0.058, 0.046, 0.050],
                [ROPE, shade(ROPE, 0.95), ROPE, shade(ROPE, 0.95)],
                8,
                bone='Head',
                dome=0.02,
            )
        ]
        out += [
            tube([(q * 0.31 + dx, n - 0.17, 0.20), (q * 0.31 + dx * 2.4, n - 0.27, 0.20 + dx)], [0.020, 0.008], shade(ROPE, 0.9), 5, bone='Head')
            for dx in (-0.022, 0.0, 0.022)
        ]
    out += [blob((0, n + 0.06, 0.325), 0.052, shade(ROPE, 0.85), 8, 5, bone='Head')] + mouth(b, n - 0.05, 0.27, 0.09)
    out += ringrope(0.285, 0.47, ROPE, 0.040, 3, 'Spine')
    out += [tube([(0.23, 0.44, 0.18), (0.27, 0.34, 0.24), (0.25, 0.22, 0.27)], [0.036, 0.034, 0.046], ROPE, 7, bone='Pelvis')]
    return b, out + arms(b, SOFT, PALM, 0.085, 1.30) + legs(b, SOFT, SOFTD, 0.125, sole=DARKIN, foot=1.18), 'melee'


def netling():  # s3, a ball of fishing net with cork eyes
    b = FloatRig()
    y, R = 1.24, 0.40
    cord = rgb('6E9AA6')
    out = [blob((0, y, 0), (R, R * 0.97, R), DARKIN, 14, 9).along((1.05, 'Pelvis'), (1.35, 'Spine1'))]
    s = lambda a, e, k=1.0: V((math.sin(a) * math.cos(e) * R * 1.05 * k, y + math.sin(e) * R * 1.02 * k, math.cos(a) * math.cos(e) * R * 1.05 * k))
    for i in range(9):  # diamonds: cords that wind up to the left and to the right
        for q in (1, -1):
            pts = [s(2 * math.pi * i / 9 + q * t * 0.62, t) for t in [-1.25 + 2.5 * j / 8 for j in range(9)]]
            out.append(tube(pts, [0.017] * 9, cord if q > 0 else shade(cord, 0.86), 4).along((1.05, 'Pelvis'), (1.35, 'Spine1')))
    b.bones['Lids'] = ('Head', V((0, y + 0.07, 0.37)))
    for q in (1, -1):  # corks with a pupil that glows
        e = V((q * 0.165, y + 0.07, 0.355))
        d = V((q * 0.30, 0.06, 1)).normalized()
        out += [
            tube([e - d * 0.05, e + d * 0.09], [0.118, 0.112], [rgb('CFA06A')], 11, dome=0.008, bone='Head'),
            tube([e + d * 0.085, e + d * 0.108], [0.078, 0.074], GLOW, 10, dome=0.006, bone='Head'),
            blob(e + d * 0.112 + V((-q * 0.015, -0.005, 0)), (0.036, 0.046, 0.016), INK, 8, 4, bone='Head'),
        ]
        out.append(blob(e + d * 0.02, (0.128, 0.128, 0.115), SOFTD, 10, 4, bone='Lids', cut=(0, 90)).turn(x=-28, z=-q * 20, at=e))
    out += [
        tube(
            [(x * 0.10, y - 0.15 - 0.015 * (1 - x * x), 0.405 - 0.02 * x * x) for x in (-1, -0.5, 0, 0.5, 1)],
            [0.006, 0.015, 0.018, 0.015, 0.006],
            rgb('8E7CC4'),
            6,
            bone='Mouth',
        )
    ]
    b.bones['Mouth'] = ('Head', V((0, y - 0.15, 0.40)))
    out += [
        blob(s(a, e, 1.08), r, c, 8, 5).along((1.05, 'Pelvis'), (1.35, 'Spine1'))
        for a, e, r, c in (
            (2.2, 0.7, 0.08, rgb('CFA06A')),
            (-0.9, 0.95, 0.07, rgb('CFA06A')),
            (0.7, 1.1, 0.06, rgb('CFA06A')),
            (-2.3, 0.2, 0.08, rgb('CFA06A')),
        )
    ]
    boot = [tube([(0, 0, 0), (0, 0.17, 0.0)], [0.062, 0.078], RUST, 8), blob((0, 0.0, 0.05), (0.068, 0.055, 0.125), RUST, 8, 5)]  # caught long ago
    out += [p.turn(z=-38, x=-24).move(-0.24, y + 0.38, 0.10).on('Spine1') for p in boot]
    return b, out + ropes(b, ROPE, rgb('CFA06A')), 'shoot', 'float'


def crane():  # s12, a harbour crane bent with age, its hook on a chain
    b = Build(leg=0.66, torso=0.74, shoulder=0.50, hip=0.27, arm=1.22, head=1.16)
    n, L = b.neck, b.leg
    blue, bone_ = rgb('6E86A3'), BONE
    out = []
    # machine house: winch in the belly, counterweight behind
    out += [
        soft(
            loft(
                [
                    (L - 0.10, 0.44, 0.32, 0.46),
                    (L + 0.05, 0.47, 0.34, 0.50),
                    (L + 0.42, 0.44, 0.33, 0.48),
                    (n - 0.06, 0.40, 0.29, 0.38),
                    (n + 0.02, 0.26, 0.2, 0.24),
                ],
                [DARK, blue, blue, shade(blue, 0.9)],
                16,
                4.0,
            ),
            b,
        )
    ]
    out += [soft(tube([(-0.27, L + 0.24, 0.33), (0.27, L + 0.24, 0.33)], [0.155, 0.155], ROPE, 12), b)] + [
        soft(tube([(k * 0.27, L + 0.24, 0.33), (k * 0.33, L + 0.24, 0.33)], [0.205, 0.205], RUST, 12), b) for k in (1, -1)
    ]
    out += [
        soft(tube([(-0.27 + 0.108 * i, L + 0.24, 0.33), (-0.27 + 0.108 * i + 0.03, L + 0.24, 0.33)], [0.162, 0.162], shade(ROPE, 0.8), 12), b)
        for i in range(5)
    ]
    # cab: one wide dark window, somebody old behind it
    y = n + 0.02
    out += [
        loft(
            [(y, 0.33, 0.30, 0.28), (y + 0.06, 0.37, 0.34, 0.30), (y + 0.52, 0.40, 0.37, 0.31), (y + 0.55, 0.38, 0.35, 0.30)],
            [DARK, bone_, bone_],
            14,
            5.0,
            bone='Head',
        )
    ]
    out += [box((0, y + 0.335, 0.345), (0.60, 0.27, 0.06), DARKIN, 0.02, 'Head').turn(x=-4, at=(0, y + 0.33, 0.345))]
    out += [box((0, y + 0.185, 0.385), (0.68, 0.05, 0.10), RUST, 0.012, 'Head'), box((0, y + 0.485, 0.375), (0.68, 0.04, 0.07), RUST, 0.01, 'Head')]
    out += (
        eyes(b, y + 0.335, 0.345, 0.145, 0.112, 20, 4)
        + fingers((0.19, y + 0.215, 0.39), 1, 2, 0.036)
        + fingers((-0.19, y + 0.215, 0.39), -1, 2, 0.036)
    )
    out += [
        box((k * 0.155, y + 0.50, 0.42), (0.24, 0.045, 0.07), bone_, 0.012, 'Brows').turn(z=k * -13, at=(k * 0.155, y + 0.5, 0.42)) for k in (1, -1)
    ]
    out += [
        tube(
            [(0, y + 0.54, -0.02), (0, y + 0.60, -0.02), (0, y + 0.72, -0.03)],
            [(0.47, 0.45), (0.46, 0.44), (0.30, 0.28)],
            [RUST, shade(RUST, 0.9)],
            14,
            4,
            dome=0.02,
            bone='Head',
        ).turn(z=4, at=(0, y + 0.5, 0))
    ]
    for i, (x, l) in enumerate(((-0.24, 0.20), (-0.14, 0.30), (-0.04, 0.38), (0.06, 0.36), (0.15, 0.29), (0.24, 0.18))):  # beard of old rope
        out.append(
            tube(
                [(x, y + 0.11, 0.37), (x * 1.05, y - 0.02, 0.44), (x * 0.9, y + 0.08 - l, 0.43)],
                [0.058, 0.060, 0.022],
                rgb('DAD3C6') if i % 2 else rgb('C4BEB4'),
                7,
                bone='Head',
                dome=0.02,
            )
        )
    b.bones['Mouth'] = ('Head', V((0, y + 0.115, 0.43)))
    # jib: two rails with a zigzag, bent like an old back
    path = [
        V((0, L + 0.20, -0.50)),
        V((0.03, n + 0.36, -0.62)),
        V((0.13, n + 0.95, -0.42)),
        V((0.34, n + 1.25, 0.04)),
        V((0.60, n + 1.20, 0.50)),
        V((0.80, n + 0.98, 0.80)),
    ]
    wide = [0.20, 0.20, 0.17, 0.14, 0.10, 0.06]
    for k in (1, -1):
        out.append(
            tube(
                [p + V((k * w, 0, 0)) for p, w in zip(path, wide)],
                [0.050, 0.050, 0.046, 0.042, 0.038, 0.036],
                rgb('8C6F86') if k > 0 else rgb('7E6378'),
                6,
                bone='Spine1',
                dome=0.02,
            )
        )
    for i in range(13):
        u, v = i / 13 * 5, (i + 1) / 13 * 5
        at = lambda t, k: path[min(4, int(t))].lerp(path[min(4, int(t)) + 1], t - min(4, int(t))) + V(
            (k * (wide[min(4, int(t))] + (wide[min(4, int(t)) + 1] - wide[min(4, int(t))]) * (t - min(4, int(t)))), 0, 0)
        )
        k = 1 if i % 2 else -1
        out.append(tube([at(u, k), at(v, -k)], [0.024, 0.024], BONE, 5, bone='Spine1'))
    tip = path[-1]
    out += [tube([tip + V((-0.075, 0, 0)), tip + V((0.075, 0, 0))], [0.12, 0.12], RUST, 11, bone='Spine1', dome=0.02)]
    b.bones['Chain'] = ('Spine1', tip + V((0, -0.06, 0.08)))
    c = b.bones['Chain'][1]
    for i in range(5):
        p = c + V((0, -0.07 - 0.115 * i, 0))
        r = 0.042
        ring_ = [(math.cos(a) * r, math.sin(a) * r * 1.6) for a in [j * math.pi / 3 for j in range(7)]]
        out.append(tube([p + (V((u, v, 0)) if i % 2 else V((0, v, u))) for u, v in ring_], [0.018] * 7, DARK, 5, bone='Chain'))
    h = c + V((0, -0.72, 0))
    out += [
        box(h + V((0, 0.05, 0)), (0.15, 0.16, 0.12), RUST, 0.03, 'Chain'),
        tube(
            [
                h + V((0, 0, 0)),
                h + V((0.0, -0.12, 0.0)),
                h + V((0.13, -0.24, 0)),
                h + V((0.06, -0.39, 0)),
                h + V((-0.10, -0.37, 0)),
                h + V((-0.16, -0.24, 0)),
                h + V((-0.15, -0.17, 0)),
            ],
            [0.05, 0.052, 0.062, 0.068, 0.060, 0.042, 0.010],
            METAL,
            8,
            bone='Chain',
        ),
    ]
    # arms of iron, legs of a quay crane on worn wheels
    out += ironarms(b, blue, RUST, 0.105)
    for k, N in ((1, 'L'), (-1, 'R')):
        x = k * b.hip
        out += [
            tube(
                [(x * 0.9, L + 0.03, 0), (x, b.knee, 0), (x, 0.28, 0)], [(0.12, 0.13), (0.105, 0.115), (0.115, 0.12)], [blue, shade(blue, 0.92)], 8, 5
            ).along((b.knee - 0.05, N + 'Calf'), (b.knee + 0.05, N + 'Thigh'))
        ]
        out += [box((x, b.knee, 0.11), (0.20, 0.13, 0.05), RUST, 0.02, N + 'Calf'), box((x, 0.235, 0.04), (0.25, 0.13, 0.52), RUST, 0.03, N + 'Foot')]
        out += [tube([(x - 0.075, 0.125, z), (x + 0.075, 0.125, z)], [0.125, 0.125], DARK, 11, bone=N + 'Foot', dome=0.015) for z in (-0.12, 0.20)]
    cane = [
        tube([(0, -0.56, 0.0), (0, 0.02, 0.0), (0, 0.10, 0.03), (0, 0.10, 0.15)], [0.036, 0.036, 0.038, 0.036], WOOD, 7, dome=0.015),
        up(-0.62, -0.54, 0.05, 0.045, DARK, None, 7),
    ]
    return b, out + held(b, cane, 'WQ01', 1.25), 'melee'
