from .parts import *


def cloche():  # s6, a glass garden bell with a seedling inside
    b = FloatRig()
    soil, leaf = rgb('5A4050'), rgb('A6C25E')
    y = 0.96
    out = [
        tube([(0, y - 0.12, 0), (0, y - 0.02, 0), (0, y + 0.06, 0)], [0.20, 0.36, 0.39], [soil, rgb('8C6F5C')], 14, bone='Pelvis', dome=0.05),
        blob((0, y + 0.05, 0), (0.335, 0.10, 0.335), soil, 12, 5, bone='Pelvis'),
    ]
    # the soft one hugs its plant
    out += [blob((0, y + 0.20, -0.02), (0.215, 0.19, 0.19), SOFT, 12, 8, bone='Head')]
    out += eyes(b, y + 0.245, 0.125, 0.098, 0.084, 20, -12) + [
        tube([(x * 0.045, y + 0.135 - 0.01 * (1 - x * x), 0.178) for x in (-1, 0, 1)], [0.005, 0.012, 0.005], GUM, 5, bone='Mouth')
    ]
    b.bones['Mouth'] = ('Head', V((0, y + 0.13, 0.17)))
    out += [tube([(0, y + 0.36, -0.02), (0.012, y + 0.46, 0.0), (0, y + 0.53, 0.01)], [0.020, 0.018, 0.016], leaf, 6, bone='Spine1')]
    out += [
        tube(
            [(0, y + 0.51, 0.01), (k * 0.08, y + 0.585, 0.03), (k * 0.17, y + 0.575, 0.05), (k * 0.225, y + 0.53, 0.06)],
            [(0.012, 0.012), (0.050, 0.012), (0.055, 0.012), (0.008, 0.006)],
            leaf if k > 0 else shade(leaf, 0.9),
            7,
            bone='Spine1',
        )
        for k in (1, -1)
    ]
    bell = loft(
        [
            (y + 0.03, 0.43, 0.43, 0.43),
            (y + 0.10, 0.405, 0.405, 0.405),
            (y + 0.38, 0.385, 0.385, 0.385),
            (y + 0.56, 0.32, 0.32, 0.32),
            (y + 0.69, 0.19, 0.19, 0.19),
            (y + 0.74, 0.07, 0.07, 0.07),
        ],
        rgb('D7F1EE'),
        18,
        2.0,
        top=0.01,
        bottom=0.0,
    )
    out += [glass(bell).along((y + 0.1, 'Pelvis'), (y + 0.5, 'Spine1'))]
    out += gleam(
        [(-math.sin(0.75) * q, y + dy, math.cos(0.75) * q) for dy, q in ((0.26, 0.402), (0.36, 0.392), (0.46, 0.366), (0.54, 0.334))], 0.017, 'Spine1'
    ) + gleam([(-math.sin(0.75) * q, y + dy, math.cos(0.75) * q) for dy, q in ((0.13, 0.408), (0.16, 0.407), (0.19, 0.406))], 0.014, 'Spine1')
    out += [
        tube(
            [(math.sin(a) * 0.43, y + 0.03, math.cos(a) * 0.43) for a in [j * math.pi / 9 for j in range(19)]],
            [0.026] * 19,
            rgb('CFEBEA', 0.5),
            6,
            bone='Pelvis',
        )
    ]
    out += [
        up(y + 0.73, y + 0.78, 0.055, 0.035, rgb('CFEBEA', 0.5), 'Spine1', 8),
        blob((0, y + 0.835, 0), 0.075, rgb('E4F7F5', 0.5), 9, 6, bone='Spine1'),
    ]
    return b, out + roots(rgb('A58A78')), 'shoot', 'float'


def roots(c):
    out = []
    for q, N in ((1, 'L'), (-1, 'R')):
        out += [
            tube(
                [(q * 0.30, 0.92, 0.14), (q * 0.39, 0.82, 0.18), (q * 0.38, 0.56, 0.20), (q * 0.37, 0.44, 0.23)],
                [0.045, 0.040, 0.034, 0.030],
                SOFT,
                7,
                dome=0.01,
            ).along((0.50, N + 'hand'), (0.62, N + 'Forearm'), (0.80, N + 'UpperArm'))
        ]
        out += [blob((q * 0.37, 0.42, 0.24), (0.075, 0.08, 0.075), PALM, 8, 5, bone=N + 'hand')]
        out += [
            tube([(q * 0.37 + dx, 0.40, 0.25), (q * 0.37 + dx * 1.5, 0.32, 0.28)], [0.026, 0.020], shade(PALM, 0.95), 5, dome=0.015, bone=N + 'hand')
            for dx in (-0.045, 0, 0.045)
        ]
    for i, (x, z) in enumerate(TENT):
        k = 0.8
        out.append(
            tube(
                [
                    (x * k, 0.92, z * k),
                    (x * 0.95 * k + 0.02, 0.76, z * k),
                    (x * k - 0.03, 0.54, z * k),
                    (x * 1.1 * k + 0.02, 0.36, z * k),
                    (x * 1.15 * k, 0.24, z * k),
                ],
                [0.055, 0.042, 0.032, 0.020, 0.007],
                c if i % 2 else shade(c, 0.88),
                6,
            ).along((0.44, f'T{i}2'), (0.66, f'T{i}1'), (0.88, f'T{i}0'))
        )
        out.append(
            tube(
                [(x * k, 0.62, z * k), (x * k + 0.07, 0.50, z * k + 0.05), (x * k + 0.08, 0.42, z * k + 0.07)],
                [0.020, 0.015, 0.005],
                shade(c, 0.9),
                5,
                bone=f'T{i}1',
            )
        )
    return out


def barrow():  # s7, a wheelbarrow full of wet soil, reared up on its handles
    b = Build(leg=0.56, torso=0.58, shoulder=0.41, hip=0.235, arm=1.05, head=0.9)
    n, L = b.neck, b.leg
    tin, soil = rgb('71849A'), rgb('5C4347')
    out = []
    tray = loft(
        [
            (L - 0.10, 0.27, 0.16, 0.20),
            (L - 0.06, 0.30, 0.19, 0.23),
            (L + 0.55, 0.42, 0.25, 0.30),
            (n + 0.12, 0.45, 0.27, 0.32),
            (n + 0.15, 0.43, 0.25, 0.30),
        ],
        [shade(tin, 0.8), tin, tin, shade(tin, 1.1)],
        16,
        5.0,
    )
    out += [tray.along((L, 'Pelvis'), (L + 0.2, 'Spine'), (L + 0.42, 'Spine1'), (n + 0.08, 'Head'))]
    # the open side looks at you: rim, soil, somebody in it
    rim = [(-0.30, L - 0.04), (0.30, L - 0.04), (0.43, n + 0.10), (-0.43, n + 0.10), (-0.30, L - 0.04)]
    out += [
        tube([(x, y, 0.215 + 0.05 * (y - L) / 0.7) for x, y in rim], [0.034] * 5, shade(tin, 1.15), 6).along(
            (L, 'Pelvis'), (L + 0.2, 'Spine'), (L + 0.42, 'Spine1'), (n + 0.08, 'Head')
        )
    ]
    back = Part([(-0.29, L - 0.03, 0.232), (0.29, L - 0.03, 0.232), (0.425, n + 0.095, 0.290), (-0.425, n + 0.095, 0.290)], [(0, 1, 2, 3)], soil)
    back.open = True
    out.append(back.along((L, 'Pelvis'), (L + 0.2, 'Spine'), (L + 0.42, 'Spine1'), (n + 0.08, 'Head')))
    mud = loft(
        [
            (L - 0.03, 0.245, 0.225, 0.05),
            (L + 0.02, 0.27, 0.255, 0.05),
            (L + 0.12, 0.29, 0.31, 0.05),
            (L + 0.40, 0.345, 0.325, 0.05),
            (n + 0.02, 0.375, 0.30, 0.05),
            (n + 0.085, 0.36, 0.27, 0.05),
        ],
        soil,
        18,
        5.0,
    )
    out += [mud.along((L, 'Pelvis'), (L + 0.2, 'Spine'), (L + 0.42, 'Spine1'), (n + 0.08, 'Head'))]
    for x, y, r in (
        (-0.19, L + 0.12, 0.09),
        (0.17, L + 0.08, 0.10),
        (0.28, L + 0.32, 0.08),
        (-0.29, L + 0.40, 0.09),
        (0.0, L + 0.05, 0.075),
        (-0.10, L + 0.25, 0.07),
        (0.12, L + 0.24, 0.065),
    ):
        out.append(soft(blob((x, y, 0.29), (r, r * 0.8, r * 0.8), shade(soil, 0.85 + r), 7, 5), b))
    ey = n - 0.09
    out += (
        [blob((0, ey + 0.01, 0.27), (0.235, 0.16, 0.12), SOFT, 12, 7, bone='Head')]
        + eyes(b, ey + 0.03, 0.345, 0.112, 0.092, 16, 2)
        + mouth(b, ey - 0.125, 0.375, 0.07)
    )
    out += [tube([(0.03, ey + 0.14, 0.30), (0.05, ey + 0.24, 0.33), (0.04, ey + 0.29, 0.34)], [0.014] * 3, rgb('A6C25E'), 5, bone='Hair')] + [
        tube(
            [(0.04, ey + 0.28, 0.34), (0.04 + k * 0.06, ey + 0.33, 0.35), (0.04 + k * 0.12, ey + 0.31, 0.36)],
            [(0.01, 0.01), (0.034, 0.01), (0.006, 0.006)],
            rgb('A6C25E'),
            5,
            bone='Hair',
        )
        for k in (1, -1)
    ]
    b.bones['Hair'] = ('Head', V((0.03, ey + 0.14, 0.30)))
    # wheel on top like a silly hat
    c = V((0, n + 0.44, -0.02))
    out += [
        tube(
            [c + V((0, math.sin(a) * 0.235, math.cos(a) * 0.235)) for a in [j * math.pi / 8 for j in range(17)]], [0.068] * 17, DARK, 8, bone='Head'
        ),
        tube([c + V((-0.12, 0, 0)), c + V((0.12, 0, 0))], [0.05, 0.05], RUST, 7, bone='Head', dome=0.015),
    ]
    out += [
        tube([c, c + V((0, math.sin(a) * 0.21, math.cos(a) * 0.21))], [0.024] * 2, METAL, 5, bone='Head')
        for a in [0.5 + j * 2 * math.pi / 5 for j in range(5)]
    ]
    out += [tube([(k * 0.30, n + 0.08, -0.06), (k * 0.115, n + 0.42, -0.02)], [0.034, 0.030], WOOD, 6, bone='Head', dome=0.01) for k in (1, -1)]
    # handles are legs
    for k, N in ((1, 'L'), (-1, 'R')):
        x = k * b.hip
        out += [
            tube([(k * 0.29, L + 0.22, -0.02), (x * 1.02, L - 0.05, 0), (x, b.knee, 0), (x, 0.16, 0)], [0.052, 0.058, 0.054, 0.050], WOOD, 8).along(
                (b.knee - 0.05, N + 'Calf'), (b.knee + 0.05, N + 'Thigh'), (L + 0.04, 'Pelvis')
            )
        ]
        out += [
            tube(
                [(x, 0.20, 0), (x, 0.10, 0.0), (x, 0.055, 0.05), (x, 0.055, 0.20)], [0.070, 0.078, 0.076, 0.066], DARK, 9, bone=N + 'Foot', dome=0.025
            )
        ]
    return b, out + arms(b, SOFT, PALM, 0.080, 1.35), 'melee'


def gardener():  # s14, a greenhouse boiler in an apron, with shears and watering can
    b = Build(leg=0.46, torso=0.92, shoulder=0.58, hip=0.22, arm=1.35, head=1.15)
    n, L = b.neck, b.leg
    iron, copper, cloth = rgb('5F6F7C', 0.5), rgb('A3705C', 0.5), rgb('D8CDB2')
    b.rows = rows = [
        (L - 0.16, 0.42, 0.40, 0.40),
        (L - 0.05, 0.50, 0.48, 0.48),
        (L + 0.40, 0.52, 0.50, 0.50),
        (n - 0.12, 0.50, 0.48, 0.48),
        (n + 0.01, 0.40, 0.38, 0.38),
    ]
    t = soft(loft(rows, [shade(iron, 0.8), iron, iron, iron], 18, 2.0), b)
    out = [t] + [soft(loft([around(b, y, 0.018), around(b, y + 0.06, 0.018)], copper, 18, 2.0), b) for y in (L + 0.0, L + 0.36, n - 0.20)]
    out += [soft(p, b) for y in (L + 0.03, n - 0.17) for p in rivets(0.525, y, 14, None, 0.024, BONE)]
    # apron with a pocket full of seedlings
    w = lambda y, a, o: V((math.sin(a) * (around(b, y)[1] + o), y, math.cos(a) * (around(b, y)[2] + o)))
    v, f, m = [], [], 9
    hs = [L - 0.15, L + 0.02, L + 0.20, L + 0.38, L + 0.46, n - 0.24]
    for y in hs:
        a0 = 1.0 if y < L + 0.40 else 0.60
        v += [w(y, -a0 + 2 * a0 * i / (m - 1), 0.045) for i in range(m)]
    f = [(j * m + i, j * m + i + 1, (j + 1) * m + i + 1, (j + 1) * m + i) for j in range(len(hs) - 1) for i in range(m - 1)]
    ap = Part(v, f, cloth)
    ap.open = True
    out += [soft(ap, b)]
    out += [soft(tube([w(L + 0.40, a, 0.04) for a in [0.95 + j * (2 * math.pi - 1.9) / 8 for j in range(9)]], [0.022] * 9, cloth, 5), b)]
    out += [
        soft(strap(b, [w(n - 0.25, k * 0.55, 0.04), w(n - 0.12, k * 0.50, 0.03), w(n - 0.0, k * 0.45, 0.0)], cloth, (0.035, 0.015)), b)
        for k in (1, -1)
    ]
    out += [soft(box((0, L + 0.16, 0.555), (0.40, 0.20, 0.06), shade(cloth, 0.86), 0.02), b)]
    for x in (-0.13, -0.02, 0.10):
        out += [soft(tube([(x, L + 0.22, 0.565), (x + 0.01, L + 0.35, 0.585)], [0.014] * 2, rgb('8FAE56'), 5), b)] + [
            soft(
                tube(
                    [(x + 0.01, L + 0.33, 0.58), (x + 0.01 + k * 0.05, L + 0.385, 0.60), (x + k * 0.095, L + 0.36, 0.60)],
                    [(0.01, 0.01), (0.034, 0.01), (0.005, 0.005)],
                    rgb('A6C25E'),
                    5,
                ),
                b,
            )
            for k in (1, -1)
        ]
    # head: the boiler's own dome; its fire door stands open
    out += [
        tube(
            [(0, n - 0.01, 0), (0, n + 0.06, 0), (0, n + 0.40, 0), (0, n + 0.52, 0), (0, n + 0.58, 0)],
            [0.33, 0.38, 0.38, 0.28, 0.15],
            [copper, iron, iron, shade(iron, 1.1)],
            16,
            bone='Head',
        )
    ]
    ey = n + 0.255
    out += [
        tube([(0, ey, 0.30), (0, ey, 0.405)], [(0.295, 0.175)] * 2, copper, 16, 2.6, bone='Head'),
        tube([(0, ey, 0.36), (0, ey, 0.412)], [(0.250, 0.135)] * 2, DARKIN, 16, 2.6, bone='Head'),
    ]
    out += (
        eyes(b, ey + 0.005, 0.395, 0.118, 0.100, -12, 6)
        + fingers((0.13, ey - 0.145, 0.415), 1, 2, 0.034)
        + fingers((-0.13, ey - 0.145, 0.415), -1, 2, 0.034)
    )
    out += [tube([(0.31, ey, 0.38), (0.46, ey + 0.01, 0.50)], [(0.03, 0.15), (0.03, 0.14)], copper, 10, bone='Head')]  # the door itself
    for k in (1, -1):  # moustache of two twigs
        out += [
            tube(
                [(0, n + 0.055, 0.40), (k * 0.14, n + 0.09, 0.43), (k * 0.27, n + 0.02, 0.40), (k * 0.36, n + 0.07, 0.36)],
                [0.040, 0.050, 0.036, 0.010],
                rgb('7E8F4C'),
                7,
                bone='Head',
            )
        ]
    b.bones['Mouth'] = ('Head', V((0, n + 0.01, 0.40)))
    # hat: a flower pot on the chimney, with a tuft of steam
    pot = rgb('B27A66')
    out += [
        up(n + 0.55, n + 0.72, 0.12, 0.11, DARK, 'Head', 10),
        tube(
            [(0, n + 0.62, 0), (0, n + 0.70, 0), (0, n + 0.705, 0), (0, n + 0.92, 0)],
            [0.30, 0.31, 0.25, 0.175],
            [shade(pot, 1.08), pot, pot],
            14,
            dome=0.0,
            bone='Head',
        ).turn(z=-9, at=(0, n + 0.6, 0)),
    ]
    out += [
        blob((x, n + 0.97 + y, z), r, rgb('E8E3EE'), 8, 5, bone='Hair')
        for x, y, z, r in ((0.06, 0.0, 0, 0.085), (0.13, 0.08, -0.02, 0.11), (0.05, 0.16, -0.05, 0.09), (0.19, 0.20, -0.06, 0.075))
    ]
    b.bones['Hair'] = ('Head', V((0.04, n + 0.92, 0)))
    for k, N in ((1, 'L'), (-1, 'R')):
        x = k * b.hip
        out += [
            tube([(x, L - 0.02, 0), (x, b.knee, 0), (x, 0.14, 0)], [0.13, 0.12, 0.12], shade(iron, 0.85), 9).along(
                (b.knee - 0.05, N + 'Calf'), (b.knee + 0.05, N + 'Thigh')
            )
        ]
        out += [
            blob((x, 0.03, 0.06), (0.155, 0.17, 0.24), rgb('7C8A5A'), 10, 4, 2.5, bone=N + 'Foot', cut=(0, 90)),
            tube([(x, 0.10, 0), (x, 0.25, 0)], [0.135, 0.16], rgb('7C8A5A'), 10, bone=N + 'Calf'),
        ]  # garden boots
    out += ironarms(b, iron, copper, 0.105, 1.25)
    shears = [tube([(k * 0.10, 0.0, -0.30), (k * 0.07, 0, -0.06), (-k * 0.02, 0, 0.18)], [0.036, 0.030, 0.026], WOOD, 7, dome=0.02) for k in (1, -1)]
    shears += [
        tube(
            [(-k * 0.02, 0.008 * k, 0.16), (-k * 0.10, 0.008 * k, 0.36), (-k * 0.055, 0.008 * k, 0.78)],
            [(0.030, 0.016), (0.062, 0.014), (0.008, 0.006)],
            METAL,
            6,
            bone=None,
        )
        for k in (1, -1)
    ] + [blob((0, 0, 0.18), 0.045, copper, 7, 4)]
    can = [
        tube([(0, -0.46, 0), (0, -0.40, 0), (0, -0.14, 0), (0, -0.11, 0)], [0.155, 0.165, 0.145, 0.13], [PLUM, shade(PLUM, 1.15), PLUM], 12),
        tube([(0, -0.38, 0.12), (0, -0.22, 0.34), (0, -0.08, 0.42)], [0.05, 0.035, 0.032], PLUM, 7),
        tube([(0, -0.09, 0.41), (0, -0.04, 0.46)], [0.04, 0.095], BONE, 9, dome=0.015),
        tube([(0, -0.36, -0.14), (0, -0.22, -0.25), (0, -0.02, -0.10), (0, 0.0, 0.04), (0, -0.12, 0.11)], [0.022] * 5, PLUM, 6),
    ]
    spit_from(b, (0, ey, 0.60))
    return b, out + held(b, shears, 'WQ', 1.25) + held(b, can, 'WQ01', 1.2), 'spit'
