"""The strays: things people left behind that got lonely and learned to walk. The thing is the body. Something soft and
violet lives in it and looks out: two lime eyes in the dark, fingers on the rim. Things are weathered, never in a duty colour.
Most use the crew's bones and clips; crabs (Lampling, Foghorn, Old Toll) and floaters (Netling, Cloche) have their own."""
from mathutils import Vector as V
from .lowharbour import lampling, bollard, netling, crane
from .reedmarks import reedjack, pumphead, grist
from .glasshouses import cloche, barrow, gardener
from .bellbanks import bellbuoy, foghorn, oldtoll
from .greatgate import sluicer, deepsuit, gatekeeper


def grown(make, k=1.16):
    """Great strays: the same figure, larger, so that it fills the deck."""

    def great():
        b, parts, *rest = make()
        for n, (parent, at) in b.bones.items():
            b.bones[n] = (parent, at * k)
        for p in parts:
            p.v = [v * k for v in p.v]
        b.leg *= k
        b.bones['kong'] = ('Footsteps', V((0, 3.2, 0)))
        return b, parts, *rest

    return great


STRAYS = dict(enumerate([lampling, bollard, netling, reedjack, pumphead, cloche, barrow, bellbuoy, foghorn, sluicer, deepsuit], 1))
STRAYS |= dict(enumerate([grown(f) for f in (crane, grist, gardener, oldtoll, gatekeeper)], 12))
