from .parts import *


def reedjack():  # s4, a scarecrow of reeds with an oar
    b = Build(leg=0.64, torso=0.54, shoulder=0.30, hip=0.10, arm=1.12, head=1.0)
    n, L = b.neck, b.leg
    reed, reedd, coat = rgb('B9AE72'), rgb('8F8A58'), rgb('566E86')
    b.bones['Mouth'] = ('Head', V((0, n + 0.10, 0.22)))
    t = torso(b, coat, 0.225, 0.165, chest=1.05, hem=0.46, flare=1.22, hemcol=shade(coat, 0.8))
    out = t + [layer(t[0], 0.014, rgb('7D6A86'), lambda c: c.z > 0 and c.x > 0.02 and L + 0.08 < c.y < L + 0.26)]
    out += ringrope(0.225, L + 0.05, ROPE, 0.026, 2, 'Pelvis', 0, 0.18)
    for i in range(13):  # what sticks out below the coat
        a = 2 * math.pi * i / 13
        out.append(
            tube(
                [(math.sin(a) * 0.20, 0.50, math.cos(a) * 0.15), (math.sin(a) * 0.27, 0.37 - 0.05 * (i % 3), math.cos(a) * 0.21)],
                [0.030, 0.008],
                reed if i % 2 else reedd,
                5,
                bone='Pelvis',
            )
        )
    # head: a sheaf, tied above the face, open at the front
    out += [
        tube(
            [(0, n - 0.03, 0), (0, n + 0.05, 0), (0, n + 0.24, 0), (0, n + 0.42, 0), (0, n + 0.50, 0)],
            [0.13, 0.22, 0.275, 0.20, 0.15],
            [reedd, reed, reed, reedd],
            14,
            bone='Head',
        )
    ]
    out += [
        tube(
            [
                (math.sin(a) * 0.225, n + 0.05, math.cos(a) * 0.225),
                (math.sin(a) * 0.285, n + 0.24, math.cos(a) * 0.285),
                (math.sin(a) * 0.16, n + 0.49, math.cos(a) * 0.16),
            ],
            [0.032, 0.040, 0.030],
            reed if i % 2 else shade(reed, 0.88),
            5,
            bone='Head',
        )
        for i, a in enumerate([0.62 + j * (2 * math.pi - 1.24) / 13 for j in range(14)])
    ]
    out += [blob((0, n + 0.235, 0.235), (0.165, 0.125, 0.06), DARKIN, 12, 6, bone='Head')]
    out += eyes(b, n + 0.245, 0.245, 0.083, 0.076, -12, 0)
    out += ringrope(0.165, n + 0.475, rgb('A06A7E'), 0.030, 2, 'Head')
    for i in range(16):
        a, r = 2.4 * i, 0.10 + 0.016 * i
        out.append(
            tube(
                [
                    (math.sin(a) * 0.09, n + 0.50, math.cos(a) * 0.09),
                    (math.sin(a) * r * 0.9, n + 0.68, math.cos(a) * r * 0.9),
                    (math.sin(a) * r * 1.6, n + 0.80 + 0.06 * (i % 3) - 0.006 * i, math.cos(a) * r * 1.6),
                ],
                [0.036, 0.032, 0.007],
                reed if i % 3 else reedd,
                5,
                bone='Hair' if i % 2 else 'Head',
            )
        )
    b.bones['Hair'] = ('Head', V((0, n + 0.50, 0)))
    out += [tube([(k * 0.10, n + 0.78, 0.0), (k * 0.10 + k * 0.07, n + 1.00, 0.02)], [0.009, 0.007], reedd, 4, bone='Hair') for k in (1,)] + [
        tube([(0.165, n + 0.96, 0.02), (0.20, n + 1.10, 0.025)], [0.034, 0.030], rgb('6A4638'), 7, dome=0.015, bone='Hair')
    ]  # a bulrush
    arm_ = arms(b, coat, reed, 0.080, 0.01, cuff=shade(coat, 0.8))
    out += [p for p in arm_ if len(p.v) > 40 or p.c[0] != reed]
    for k, N in ((1, 'L'), (-1, 'R')):
        x, w = k * b.shoulder, b.wrist
        out += [
            tube(
                [
                    (x + math.sin(a) * 0.025, w + 0.02, math.cos(a) * 0.025),
                    (x + math.sin(a) * 0.05, w - 0.08, math.cos(a) * 0.05 + 0.01),
                    (x + math.sin(a) * 0.085, w - 0.17, math.cos(a) * 0.085 + 0.02),
                ],
                [0.030, 0.030, 0.006],
                reed if i % 2 else reedd,
                5,
                bone=N + 'hand',
            )
            for i, a in enumerate([j * math.pi / 3.5 for j in range(7)])
        ]
        h = k * b.hip
        out += [
            tube([(h, L + 0.02, 0), (h, b.knee, 0), (h, 0.13, 0)], [0.070, 0.062, 0.058], reedd, 7).along(
                (b.knee - 0.05, N + 'Calf'), (b.knee + 0.05, N + 'Thigh')
            )
        ]
        out += [tube([(h, y, 0), (h, y + 0.045, 0)], [0.074, 0.074], ROPE, 7, bone=N + 'Calf') for y in (0.16, b.knee - 0.10)]
        out += [
            tube(
                [(h, 0.15, 0), (h + math.sin(a) * 0.07, 0.05, math.cos(a) * 0.09 + 0.02), (h + math.sin(a) * 0.14, 0.015, math.cos(a) * 0.19 + 0.03)],
                [0.045, 0.036, 0.008],
                reed if i % 2 else reedd,
                5,
                bone=N + 'Foot',
            )
            for i, a in enumerate([-1.3, -0.65, 0, 0.65, 1.3, 2.6, -2.6])
        ]
    oar = [
        tube(
            [(0, 0, -0.48), (0, 0, 0.50), (0, 0, 0.58), (0, 0, 0.90), (0, 0, 0.98)],
            [0.028, 0.026, (0.03, 0.05), (0.022, 0.125), (0.014, 0.095)],
            [WOOD, WOOD, BONE, PLUM],
            8,
            3,
        ),
        tube([(0, 0, -0.52), (0, 0, -0.44)], [0.038, 0.038], DARK, 7),
    ]
    spit_from(b, (0, n + 0.12, 0.34))
    return b, out + held(b, oar, 'WQ', 1.15), 'spit'


def pumphead():  # s5, a village hand pump that hops, its spout for a nose
    b = Build(leg=0.42, torso=0.46, shoulder=0.265, hip=0.10, arm=0.92, head=1.0)
    n, c = b.neck, rgb('8A8F6C')
    d = shade(c, 0.8)
    col = lambda p: p.along((0.08, 'LFoot'), (0.42, 'Pelvis'), (0.58, 'Spine'), (n - 0.08, 'Spine1'), (n + 0.06, 'Head'))
    foot = tube([(0, 0, 0), (0, 0.07, 0), (0, 0.12, 0)], [0.29, 0.29, 0.17], [d, c], 12)
    post = col(
        tube(
            [(0, 0.09, 0), (0, 0.16, 0), (0, 0.44, 0), (0, 0.52, 0), (0, 0.56, 0), (0, n + 0.14, 0)],
            [0.15, 0.115, 0.105, 0.135, 0.20, 0.215],
            [d, c, c, d, c],
            12,
        )
    )
    halved = lambda w: {'LFoot': w['LFoot'] / 2, 'RFoot': w['LFoot'] / 2} | {k: v for k, v in w.items() if k != 'LFoot'}
    post.w = [halved(w) if 'LFoot' in w else w for w in post.w]  # it stands on one foot, and that follows both
    out = [foot50(foot), post] + [
        foot50(blob((math.sin(a) * 0.235, 0.075, math.cos(a) * 0.235), 0.030, METAL, 6, 3)) for a in [j * math.pi / 3 for j in range(6)]
    ]
    out += [up(n + 0.12, n + 0.34, 0.185, 0.195, DARKIN, 'Head', 12), up(n + 0.10, n + 0.15, 0.245, 0.24, d, 'Head', 12)]
    out += eyes(b, n + 0.245, 0.165, 0.098, 0.090, 18, 0) + fingers((0.175, n + 0.15, 0.19), 1, 2) + fingers((-0.175, n + 0.15, 0.19), -1, 2)
    out += [
        tube(
            [(0, n + 0.34, 0), (0, n + 0.38, 0), (0, n + 0.47, 0), (0, n + 0.55, 0), (0, n + 0.64, 0)],
            [0.26, 0.265, 0.21, 0.075, 0.06],
            [d, c, c, d],
            12,
            dome=0.04,
            bone='Head',
        ).turn(z=6, x=-5, at=(0, n + 0.3, 0))
    ]
    # the nose drips
    out += [
        tube(
            [(0, n + 0.03, 0.17), (0, n + 0.065, 0.33), (0, n + 0.035, 0.45), (0, n - 0.08, 0.49)],
            [0.088, 0.078, 0.075, 0.090],
            [c, c, d],
            9,
            bone='Head',
        ),
        blob((0, n - 0.085, 0.492), (0.068, 0.02, 0.068), DARKIN, 8, 3, bone='Head'),
    ]
    out += [lock([(0, n - 0.10, 0.49), (0, n - 0.17, 0.492), (0, n - 0.20, 0.492)], 0.030, rgb('CDEFF5', 0.5), 'Hair', 6)]
    # the handle swings behind like a plait
    b.bones['Hair'] = ('Head', V((0, n + 0.44, -0.16)))
    out += [
        tube(
            [(0, n + 0.44, -0.10), (0, n + 0.54, -0.30), (0, n + 0.40, -0.52), (0, n + 0.05, -0.62), (0, n - 0.12, -0.60)],
            [0.040, 0.044, 0.038, 0.034, 0.050],
            [c, c, d, RUST],
            7,
            dome=0.02,
            bone='Hair',
        ),
        box((0, n + 0.42, -0.20), (0.10, 0.14, 0.10), d, 0.02, 'Head'),
    ]
    spit_from(b, (0, n - 0.08, 0.54))
    pail = [
        tube([(0, -0.32, 0), (0, -0.14, 0), (0, -0.10, 0)], [0.085, 0.12, 0.13], [WOOD, RUST], 10),
        tube([(0, -0.11, -0.115), (0, 0.0, -0.06), (0, 0.0, 0.06), (0, -0.11, 0.115)], [0.011] * 4, METAL, 5),
    ]
    return b, out + arms(b, SOFT, PALM, 0.062, 1.12) + held(b, pail, 'WQ01', 1.1), 'spit hop'


def grist():  # s13, a small windmill walking on its millstones
    b = Build(leg=0.54, torso=0.84, shoulder=0.46, hip=0.27, arm=1.05, head=1.15)
    n, L = b.neck, b.leg
    wall, wood = rgb('DDD5C6'), rgb('7A6A78')
    out = [
        soft(
            loft(
                [
                    (L - 0.14, 0.55, 0.52, 0.52),
                    (L + 0.02, 0.54, 0.51, 0.51),
                    (L + 0.05, 0.505, 0.475, 0.475),
                    (L + 0.45, 0.43, 0.405, 0.405),
                    (n - 0.02, 0.365, 0.345, 0.345),
                    (n + 0.03, 0.40, 0.38, 0.38),
                    (n + 0.07, 0.39, 0.37, 0.37),
                ],
                [wood, wood, wall, wall, wood, wood],
                12,
                2.1,
            ),
            b,
        )
    ]
    for x, y in ((-0.26, L + 0.16), (0.30, L + 0.30), (-0.18, L + 0.62), (0.22, L + 0.70)):  # bricks where the plaster fell
        out += [
            soft(box((x, y, 0.42 - 0.14 * (y - L) - abs(x) * 0.28), (0.11, 0.045, 0.03), RUST, 0.008), b),
            soft(box((x + 0.045, y + 0.055, 0.415 - 0.14 * (y - L) - abs(x + 0.04) * 0.28), (0.10, 0.045, 0.03), shade(RUST, 1.1), 0.008), b),
        ]
    # round door as a mouth with two millstone teeth
    fz = 0.455
    out += [
        tube([(0, L + 0.19, fz - 0.07), (0, L + 0.19, fz + 0.03)], [(0.185, 0.15)] * 2, wood, 14, bone='Spine'),
        tube([(0, L + 0.19, fz), (0, L + 0.19, fz + 0.04)], [(0.145, 0.112)] * 2, GUM, 14, bone='Spine'),
    ]
    out += [box((k * 0.052, L + 0.258, fz + 0.038), (0.082, 0.10, 0.045), BONE, 0.016, 'Spine') for k in (1, -1)]
    b.bones['Mouth'] = ('Spine', V((0, L + 0.19, fz)))
    # window: somebody small
    ey = L + 0.545
    out += [
        box((0, ey, 0.405), (0.52, 0.27, 0.08), wood, 0.03, 'Spine1').turn(x=-7, at=(0, ey, 0.4)),
        box((0, ey, 0.425), (0.44, 0.20, 0.07), DARKIN, 0.03, 'Spine1').turn(x=-7, at=(0, ey, 0.4)),
    ]
    out += (
        eyes(b, ey + 0.01, 0.415, 0.108, 0.092, 18, 4, bone='Spine1')
        + fingers((0.13, ey - 0.12, 0.465), 1, 2, 0.034, 'Spine1')
        + fingers((-0.13, ey - 0.12, 0.465), -1, 2, 0.034, 'Spine1')
    )
    # cap and sails
    shingle = rgb('6F5B86')
    out += [
        tube(
            [(0, n + 0.06, 0), (0, n + 0.12, 0), (0, n + 0.30, 0.0), (0, n + 0.46, -0.02), (0, n + 0.55, -0.03)],
            [0.45, 0.46, 0.37, 0.20, 0.07],
            [shade(shingle, 0.8), shingle, shade(shingle, 1.1), shingle],
            14,
            dome=0.04,
            bone='Head',
        )
    ]
    out += [
        tube([(0, n + 0.55, -0.03), (0, n + 0.68, -0.03)], [0.022, 0.018], WOOD, 5, bone='Head'),
        tube(
            [(0.0, n + 0.66, -0.03), (0.15, n + 0.64, -0.05), (0.25, n + 0.68, -0.04)],
            [(0.012, 0.05), (0.010, 0.055), (0.006, 0.03)],
            RUST,
            5,
            bone='Hair',
        ),
    ]
    b.bones['Hair'] = ('Head', V((0, n + 0.64, -0.03)))
    hub = V((0, n + 0.35, 0.46))
    out += [
        tube([(hub.x, hub.y, 0.15), hub + V((0, 0, 0.08))], [0.075, 0.07], WOOD, 8, bone='Head'),
        tube([hub + V((0, 0, 0.0)), hub + V((0, 0, 0.11))], [0.115, 0.10], RUST, 10, dome=0.03, bone='Wheel'),
    ]
    b.bones['Wheel'] = ('Head', hub)
    for i in range(4):
        a = math.pi / 4 + i * math.pi / 2
        cloth = [rgb('EFE6D2'), rgb('B79CC2'), rgb('EFE6D2'), rgb('D9CDB8')][i]
        sail = [
            tube([(0, 0.06, 0.05), (0, 1.04, 0.05)], [0.034, 0.024], WOOD, 6, dome=0.01),
            box((0.125, 0.63, 0.035), (0.22, 0.76, 0.022), cloth, 0.008),
        ]
        sail += [box((0.12, y, 0.052), (0.255, 0.026, 0.026), WOOD, 0.006) for y in (0.27, 0.45, 0.63, 0.81, 0.99)] + [
            box((0.24, 0.63, 0.052), (0.026, 0.76, 0.026), WOOD, 0.006)
        ]
        if i == 1:
            sail.append(box((0.11, 0.54, 0.05), (0.13, 0.14, 0.024), RUST, 0.006))
        out += [p.turn(z=math.degrees(a)).move(*hub).on('Wheel') for p in sail]
    out += arms(b, SOFT, PALM, 0.085, 1.30)
    for k, N in ((1, 'L'), (-1, 'R')):  # millstones
        x = k * b.hip
        out += [
            tube([(x * 0.9, L, 0), (x, b.knee, 0), (x, 0.30, 0)], [0.10, 0.09, 0.085], SOFT, 8).along(
                (b.knee - 0.05, N + 'Calf'), (b.knee + 0.05, N + 'Thigh')
            )
        ]
        stone = rgb('9A9CA8')
        out += [
            tube([(x - 0.12, 0.27, 0.03), (x + 0.12, 0.27, 0.03)], [0.27, 0.27], stone, 14, bone=N + 'Foot', dome=0.0),
            tube([(x - 0.15, 0.27, 0.03), (x + 0.15, 0.27, 0.03)], [0.07, 0.07], RUST, 8, bone=N + 'Foot', dome=0.02),
        ]
        out += [
            box(
                (x + k * 0.122, 0.27 + math.cos(a) * 0.16, 0.03 + math.sin(a) * 0.16), (0.012, 0.15, 0.030), shade(stone, 0.72), 0.003, N + 'Foot'
            ).turn(x=math.degrees(a), at=(x + k * 0.122, 0.27 + math.cos(a) * 0.16, 0.03 + math.sin(a) * 0.16))
            for a in [j * math.pi / 3 for j in range(6)]
        ]
    return b, out, 'melee'
