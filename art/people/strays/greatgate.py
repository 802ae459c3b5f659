from .parts import *


def sluicer():  # s10, a great valve wheel with hydraulic arms
    b = Build(leg=0.48, torso=0.50, shoulder=0.50, hip=0.17, arm=1.28, head=1.1)
    n, L = b.neck, b.leg
    c, d = rgb('5A7D94'), rgb('46627A')
    out = [
        soft(
            loft(
                [
                    (L - 0.12, 0.27, 0.24, 0.24),
                    (L - 0.05, 0.35, 0.31, 0.31),
                    (L + 0.04, 0.35, 0.31, 0.31),
                    (L + 0.07, 0.28, 0.25, 0.25),
                    (L + 0.30, 0.33, 0.28, 0.28),
                    (n - 0.10, 0.34, 0.28, 0.28),
                    (n - 0.02, 0.22, 0.2, 0.2),
                ],
                [d, BONE, d, c, c, d],
                16,
                2.2,
            ),
            b,
        )
    ]
    out += [soft(p, b) for p in rivets(0.33, L + 0.0, 12, None, 0.026, METAL)]
    out += [
        soft(tube([(-0.46, b.sy, 0), (0.46, b.sy, 0)], [0.135, 0.135], d, 10), b),
        soft(tube([(0, n - 0.05, 0.0), (0, n + 0.06, 0.0)], [0.12, 0.12], METAL, 9), b),
    ]
    y = n + 0.36
    hub = V((0, y, 0.17))
    out += [
        tube([(0, y, -0.17), (0, y, 0.10)], [0.33, 0.37], [d], 16, bone='Head', dome=0.05),
        tube([(0, y, 0.08), (0, y, 0.125)], [0.33, 0.32], DARKIN, 16, bone='Head'),
    ]
    out += eyes(b, y + 0.150, 0.115, 0.145, 0.098, -14, 2) + mouth(b, y - 0.16, 0.135, 0.08)
    out += fingers((0.13, y - 0.335, 0.14), 1, 2, 0.034) + fingers((-0.13, y - 0.335, 0.14), -1, 2, 0.034)
    b.bones['Wheel'] = ('Head', hub)
    R, rim = 0.55, rgb('B0657A')
    out += [
        tube([hub + V((math.sin(a) * R, math.cos(a) * R, 0.10)) for a in [j * math.pi / 12 for j in range(25)]], [0.058] * 25, rim, 8, bone='Wheel'),
        tube([hub + V((0, 0, 0.02)), hub + V((0, 0, 0.13))], [0.085, 0.075], METAL, 6, dome=0.02, bone='Wheel'),
    ]
    out += [
        tube([hub + V((0, 0, 0.07)), hub + V((math.sin(a) * R, math.cos(a) * R, 0.10))], [0.036, 0.040], rim, 6, bone='Wheel')
        for a in [j * math.pi / 2 for j in range(4)]
    ]
    x, s, e, w = b.shoulder, b.sy, b.elbow, b.wrist
    for k, N in ((1, 'L'), (-1, 'R')):
        g = len(out)
        out += [
            blob((k * x, s, 0), 0.165, d, 10, 6, bone=N + 'UpperArm'),
            tube(
                [(k * x, s - 0.05, 0), (k * x, s - 0.09, 0), (k * x, e + 0.03, 0), (k * x, e, 0)],
                [0.15, 0.128, 0.128, 0.145],
                [BONE, c, BONE],
                10,
                bone=N + 'UpperArm',
            ),
        ]
        out += [
            tube([(k * x, e + 0.06, 0), (k * x, e - 0.10, 0)], [0.062, 0.062], rgb('D8E2EA', 0.5), 9, bone=N + 'Forearm'),
            tube([(k * x, e - 0.08, 0), (k * x, w + 0.02, 0)], [0.110, 0.125], c, 10, bone=N + 'Forearm', dome=0.02),
            tube(
                [(k * (x + 0.11), s - 0.04, -0.05), (k * (x + 0.21), e + 0.04, -0.07), (k * (x + 0.10), e - 0.11, -0.05)], [0.024] * 3, DARK, 6
            ).along((e - 0.05, N + 'Forearm'), (e + 0.05, N + 'UpperArm')),
        ]
        out += [box((k * x, w - 0.03, 0), (0.20, 0.09, 0.20), METAL, 0.025, N + 'hand')] + [
            tube(
                [(k * x + dx * 0.7, w - 0.06, dz * 0.7), (k * x + dx * 1.25, w - 0.15, dz * 1.25), (k * x + dx * 0.55, w - 0.25, dz * 0.55)],
                [0.036, 0.040, 0.016],
                METAL,
                6,
                bone=N + 'hand',
                dome=0.01,
            )
            for dx, dz in ((0.0, 0.10), (0.09, -0.05), (-0.09, -0.05))
        ]
        for p in out[g:]:
            p.group = 1 if k > 0 else 2
        h = k * b.hip
        out += [
            tube([(h, L - 0.02, 0), (h, b.knee, 0), (h, 0.12, 0)], [0.115, 0.105, 0.105], c, 9).along(
                (b.knee - 0.05, N + 'Calf'), (b.knee + 0.05, N + 'Thigh')
            ),
            tube([(h, 0.15, 0), (h, 0.21, 0)], [0.15, 0.15], BONE, 10, bone=N + 'Calf'),
            blob((h, 0.02, 0.05), (0.145, 0.14, 0.20), d, 10, 4, 2.8, bone=N + 'Foot', cut=(0, 90)),
        ]
    b.bones['kong'] = ('Footsteps', V((0, 2.2, 0)))
    return b, out, 'melee'


def deepsuit():  # s11, an empty diving suit with a candle in the helmet
    b = Build(leg=0.54, torso=0.56, shoulder=0.345, hip=0.14, arm=1.10, head=1.08)
    n, L = b.neck, b.leg
    suit, patch, brass = rgb('8A8FA6'), rgb('A98E86'), rgb('9E8A62', 0.5)
    t = torso(b, suit, 0.30, 0.215, chest=1.05)
    out = t + [layer(t[0], 0.014, patch, lambda c: c.z > 0 and -0.30 < c.x < -0.05 and L + 0.02 < c.y < L + 0.28)]
    out += [
        loft(
            [(n - 0.18, 0.38, 0.29, 0.29), (n - 0.09, 0.35, 0.27, 0.27), (n - 0.02, 0.26, 0.24, 0.24), (n + 0.05, 0.27, 0.25, 0.25)],
            brass,
            14,
            2.3,
            bone='Spine1',
        )
    ] + [blob((math.sin(a) * 0.34, n - 0.115, math.cos(a) * 0.27), 0.028, METAL, 6, 4, bone='Spine1') for a in (0.4, -0.4, 1.2, -1.2, 2.4, -2.4)]
    out += belt(b, TAR, 0.315, 0.23, 0, METAL, h=0.08) + [box((k * 0.16, L + 0.03, 0.24), (0.11, 0.14, 0.07), IRON, 0.02, 'Pelvis') for k in (1, -1)]
    y = n + 0.33
    out += [blob((0, y, -0.03), (0.355, 0.35, 0.34), brass, 16, 9, bone='Head')]
    out += [
        tube([(0, y, 0.20), (0, y, 0.385), (0, y, 0.40)], [0.285, 0.270, 0.245], [shade(brass, 0.9), rgb('C4AE7E', 0.5)], 16, bone='Head'),
        tube([(0, y, 0.30), (0, y, 0.402)], [0.235, 0.230], DARKIN, 16, bone='Head'),
    ]
    # candle: the only one at home
    f = 0.46
    b.bones['Hair'] = ('Head', V((0, y - 0.06, f - 0.02)))
    out += [
        tube([(0, y - 0.225, f - 0.05), (0, y - 0.09, f - 0.05)], [0.062, 0.058], rgb('F3EBDC'), 9, bone='Head', dome=0.008),
        lock([(0.045, y - 0.09, f - 0.01), (0.05, y - 0.16, f + 0.005)], 0.020, rgb('F3EBDC'), 'Head', 5),
        tube([(0, y - 0.09, f - 0.05), (0, y - 0.05, f - 0.05)], [0.010, 0.010], INK, 4, bone='Head'),
    ]
    out += [
        tube(
            [(0, y - 0.075, f - 0.05), (0, y - 0.01, f - 0.05), (0.0, y + 0.055, f - 0.05), (0.018, y + 0.14, f - 0.05), (0.012, y + 0.20, f - 0.05)],
            [(0.055, 0.04), (0.105, 0.055), (0.098, 0.05), (0.048, 0.03), (0.006, 0.005)],
            GLOW,
            10,
            bone='Hair',
        )
    ]
    b.bones['Lids'] = ('Hair', V((0, y + 0.025, f)))
    for k in (1, -1):
        out += [blob((k * 0.042, y + 0.020, f + 0.005), (0.018, 0.032, 0.014), INK, 7, 5, bone='Hair')]
    b.bones['Mouth'] = ('Hair', V((0, y - 0.030, f + 0.008)))
    out += [tube([(x * 0.022, y - 0.030 - 0.005 * (1 - x * x), f + 0.006) for x in (-1, 0, 1)], [0.003, 0.007, 0.003], INK, 5, bone='Mouth')]
    out += gleam([(-0.165, y + 0.05, 0.485), (-0.135, y + 0.115, 0.490), (-0.075, y + 0.165, 0.490)], 0.013)
    out += [glass(blob((0, y, 0.355), (0.245, 0.245, 0.20), rgb('DDF3EE'), 16, 8, bone='Head'))]
    out += [tube([(k * 0.30, y + 0.02, 0.0), (k * 0.40, y + 0.03, 0.02)], [0.145, 0.135], rgb('C4AE7E', 0.5), 12, bone='Head') for k in (1, -1)] + [
        tube([(k * 0.39, y + 0.03, 0.02), (k * 0.405, y + 0.03, 0.02)], [0.105, 0.10], rgb('7E9A46', 0.1), 12, bone='Head') for k in (1, -1)
    ]
    out += [tube([(0, y + 0.33, -0.03), (0, y + 0.40, -0.03)], [0.07, 0.06], brass, 8, bone='Head', dome=0.015)]
    out += [
        tube(
            [(0.10, y + 0.10, -0.34), (0.16, y + 0.0, -0.52), (0.20, y - 0.30, -0.56), (0.16, y - 0.62, -0.44), (0.17, y - 0.70, -0.40)],
            [0.040, 0.040, 0.038, 0.038, 0.046],
            DARK,
            7,
            bone='Tail',
        )
    ]  # a hose that leads nowhere
    spit_from(b, (0, y, 0.56))
    return (
        b,
        out + arms(b, suit, suit, 0.105, 1.18, cuff=patch, glove=TAR, puff=1.08) + legs(b, suit, IRON, 0.125, sole=INK, foot=1.25, cuff=patch),
        'spit',
    )


def gatekeeper():  # s16, a lock house with a lit window, a gate for each arm
    b = Build(leg=0.56, torso=0.96, shoulder=0.80, hip=0.30, arm=1.30, head=1.2)
    n, L = b.neck, b.leg
    wall, beam, slate, stone = rgb('CFC6BC'), rgb('5F5068'), rgb('566689'), rgb('8B8F9E')
    house = lambda p: p.along((L + 0.05, 'Pelvis'), (L + 0.30, 'Spine'), (L + 0.60, 'Spine1'))
    out = [
        house(
            loft(
                [(L - 0.16, 0.60, 0.44, 0.44), (L + 0.16, 0.59, 0.43, 0.43), (L + 0.165, 0.555, 0.405, 0.405), (n + 0.05, 0.555, 0.405, 0.405)],
                [stone, stone, wall],
                20,
                7.0,
            )
        )
    ]
    out += [house(box((k * 0.53, L + 0.56, 0.39), (0.085, 0.86, 0.06), beam, 0.012)) for k in (1, -1)] + [
        house(box((0, yy, 0.405), (1.10, 0.075, 0.05), beam, 0.012)) for yy in (L + 0.20, L + 0.56)
    ]
    out += [
        house(box((k * 0.20 + dx, L - 0.06 + dy, 0.435), (0.17, 0.07, 0.03), shade(stone, 0.82 + 0.1 * (dy > 0)), 0.01))
        for k in (1, -1)
        for dx, dy in ((0.0, 0.0), (0.09 * k, 0.10))
    ]
    # door: shut since that night
    out += [
        house(box((0, L + 0.345, 0.42), (0.27, 0.36, 0.05), rgb('6E4A5E'), 0.015)),
        house(blob((0.085, L + 0.33, 0.455), 0.024, BRASS, 6, 4)),
        house(box((0, L + 0.42, 0.452), (0.15, 0.075, 0.015), BONE, 0.004)),
    ]
    # the lit window and the keeper
    ey = L + 0.78
    lit = rgb('FFE9A0', 0)
    out += [box((0, ey, 0.405), (0.70, 0.38, 0.05), beam, 0.02, 'Spine1'), box((0, ey + 0.005, 0.418), (0.61, 0.30, 0.045), lit, 0.01, 'Spine1')]
    out += [blob((0, ey - 0.06, 0.425), (0.235, 0.165, 0.055), DARKIN, 14, 7, bone='Spine1')] + eyes(
        b, ey + 0.0, 0.425, 0.108, 0.088, 20, 6, lid=shade(DARKIN, 1.5), bone='Spine1'
    )
    out += (
        [box((0, ey - 0.185, 0.46), (0.76, 0.055, 0.14), beam, 0.014, 'Spine1')]
        + fingers((0.15, ey - 0.155, 0.50), 1, 3, 0.034, 'Spine1')
        + fingers((-0.15, ey - 0.155, 0.50), -1, 3, 0.034, 'Spine1')
    )
    out += [box((k * 0.44, ey, 0.43), (0.16, 0.37, 0.035), rgb('7C6C9A'), 0.01, 'Spine1').turn(y=k * 24, at=(k * 0.36, ey, 0.42)) for k in (1, -1)]
    b.bones['Mouth'] = ('Spine1', V((0, ey - 0.12, 0.48)))
    # roof like a hat pulled down, smoking chimney, weather vane of a key
    out += [
        Part(
            [
                (-0.74, n + 0.0, 0.58),
                (0.74, n + 0.0, 0.58),
                (0.74, n + 0.0, -0.52),
                (-0.74, n + 0.0, -0.52),
                (-0.50, n + 0.56, 0.03),
                (0.50, n + 0.56, 0.03),
                (-0.74, n - 0.07, 0.58),
                (0.74, n - 0.07, 0.58),
                (0.74, n - 0.07, -0.52),
                (-0.74, n - 0.07, -0.52),
            ],
            [(0, 1, 5, 4), (1, 2, 5), (2, 3, 4, 5), (3, 0, 4), (0, 6, 7, 1), (1, 7, 8, 2), (2, 8, 9, 3), (3, 9, 6, 0), (6, 9, 8, 7)],
            slate,
            'Head',
        )
    ]
    for r in range(4):  # rows of slates on the front
        t0 = (r + 0.5) / 4.4
        for i in range(7 - r % 2):
            u = -0.62 + 0.205 * i + (0.10 if r % 2 else 0)
            u *= 1 - 0.30 * t0
            out.append(
                box(
                    (u, n + 0.56 * t0 + 0.02, 0.595 - 0.55 * t0), (0.165, 0.13, 0.03), shade(slate, 0.86 + 0.10 * ((i * 3 + r) % 4)), 0.01, 'Head'
                ).turn(x=-45, at=(u, n + 0.56 * t0 + 0.02, 0.595 - 0.55 * t0))
            )
    out += [
        tube([(-0.52, n + 0.57, 0.03), (0.52, n + 0.57, 0.03)], [0.05, 0.05], beam, 7, bone='Head', dome=0.02),
        box((0.34, n + 0.60, -0.10), (0.19, 0.42, 0.19), RUST, 0.02, 'Head'),
        box((0.34, n + 0.82, -0.10), (0.24, 0.06, 0.24), stone, 0.015, 'Head'),
    ]
    b.bones['Hair'] = ('Head', V((0.34, n + 0.84, -0.10)))
    out += [
        blob((0.34 + x, n + 0.90 + y, -0.10), r, rgb('DCD8E8'), 8, 5, bone='Hair')
        for x, y, r in ((0.02, 0, 0.075), (0.09, 0.08, 0.095), (0.03, 0.17, 0.07))
    ]
    # a gate for each arm: planks, straps, a balance beam
    x, s, e, w = b.shoulder, b.sy, b.elbow, b.wrist
    for k, N in ((1, 'L'), (-1, 'R')):
        g = len(out)
        out += [
            blob((k * (x - 0.06), s, 0), 0.15, stone, 9, 6, bone=N + 'UpperArm'),
            tube([(k * (x - 0.03), s, 0), (k * x, e, 0)], [0.10, 0.095], SOFT, 9, bone=N + 'UpperArm'),
            tube([(k * x, e + 0.03, 0), (k * x, w, 0)], [0.095, 0.09], SOFT, 9, bone=N + 'Forearm', dome=0.02),
        ]
        gx, gy, gz = k * (x + 0.03), (e + w) / 2 - 0.10, 0.17
        out += [
            box(
                (gx - 0.24 + 0.16 * i, gy, gz),
                (0.148, 1.02 - 0.05 * ((i + (k > 0)) % 2), 0.085),
                WOOD if i % 2 else shade(WOOD, 0.88),
                0.015,
                N + 'Forearm',
            )
            for i in range(4)
        ]
        out += [box((gx, gy + dy, gz + 0.05), (0.66, 0.085, 0.045), IRON, 0.012, N + 'Forearm') for dy in (-0.34, 0.0, 0.34)] + [
            tube([(gx - 0.27, gy - 0.32, gz + 0.055), (gx + 0.27, gy + 0.32, gz + 0.055)], [0.030, 0.030], IRON, 5, bone=N + 'Forearm')
        ]
        out += [blob((gx + dx, gy + dy, gz + 0.08), 0.026, BONE, 5, 3, bone=N + 'Forearm') for dx in (-0.24, 0.24) for dy in (-0.34, 0.34)] + [
            box((gx, gy + 0.56, gz), (0.78, 0.10, 0.12), BONE, 0.02, N + 'Forearm')
        ]
        out += fingers((gx - 0.05, gy + 0.60, gz + 0.05), 1, 3, 0.040, N + 'Forearm')
        for p in out[g:]:
            p.group = 1 if k > 0 else 2
        h = k * b.hip
        out += [
            tube([(h, L - 0.05, 0), (h, b.knee, 0), (h, 0.15, 0)], [(0.16, 0.17), (0.155, 0.165), (0.17, 0.18)], stone, 10, 5).along(
                (b.knee - 0.05, N + 'Calf'), (b.knee + 0.05, N + 'Thigh')
            ),
            box((h, 0.09, 0.05), (0.42, 0.18, 0.52), shade(stone, 0.85), 0.03, N + 'Foot'),
            box((h, 0.175, 0.05), (0.43, 0.035, 0.53), MOSS, 0.01, N + 'Foot'),
        ]
    return b, out, 'melee'
