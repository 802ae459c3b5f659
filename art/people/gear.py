"""Things to put on. Each is built at the origin of the bone that carries it (see rig.py) and fits every build of the crew."""
from crew import *

RED = DUTY['dmg']


def lifebuoy():
    """On the back, with its rope."""
    n, r, z = 16, 0.185, -0.305
    at = [(math.sin(k * math.tau / n) * r, 0.02 + math.cos(k * math.tau / n) * r, z) for k in range(n)] + [(0, 0.02 + r, z)]
    rope = [(math.sin(k * math.tau / n) * (r + 0.062), 0.02 + math.cos(k * math.tau / n) * (r + 0.062), z - 0.012) for k in range(n)]
    return [
        tube(at, [0.058] * (n + 1), [RED if k % 4 < 1 or k % 4 > 2 else CREAM for k in range(n)], 9),
        tube(rope + [rope[0]], [0.011] * (n + 1), ROPE, 5),
    ]


def bottle():
    """Air for the drowned decks: a copper bottle with brass bands and a valve."""
    z = -0.315
    out = [
        tube([(0, -0.19, z), (0, -0.155, z), (0, 0.135, z), (0, 0.19, z)], [0.07, 0.098, 0.098, 0.045], COPPER[:3] + (0.5,), 12, dome=0.01),
        tube([(0, 0.18, z), (0, 0.255, z)], [0.026, 0.03], BRASS, 7, dome=0.008),
        tube([(-0.065, 0.235, z), (0.065, 0.235, z)], [0.017, 0.017], BRASS, 6, dome=0.008),
        blob((0.085, 0.235, z), 0.03, RED, 8, 5),
    ]
    out += [tube([(0, y - 0.016, z), (0, y + 0.016, z)], [0.104, 0.104], BRASS, 12) for y in (-0.10, 0.08)]
    return out


def lantern():
    """Hangs from the hand."""
    glass = rgb('FFD98A', 0)
    return [
        tube([(0, -0.11, -0.05), (0, -0.045, -0.04), (0, -0.02, 0), (0, -0.045, 0.04), (0, -0.11, 0.05)], [0.010] * 5, METAL, 5),
        tube([(0, -0.155, 0), (0, -0.115, 0), (0, -0.10, 0)], [0.085, 0.05, 0.02], BRASS, 8, dome=0.01),
        tube([(0, -0.285, 0), (0, -0.15, 0)], [0.062, 0.062], glass, 8),
        tube([(0, -0.315, 0), (0, -0.28, 0)], [0.085, 0.078], BRASS, 8),
    ] + [tube([(x, -0.285, z), (x, -0.15, z)], [0.009, 0.009], DARK, 4) for x, z in ((0.066, 0), (-0.066, 0), (0, 0.066), (0, -0.066))]


GEAR = {'Lifebuoy': lifebuoy, 'Bottle': bottle, 'Lantern': lantern}
