"""Ink and paint on paper, drawn by a hand that is not quite steady. Paths are written as in SVG, in capital letters: M L H V C Q A Z."""
import math, re
import numpy as np
from PIL import Image, ImageChops, ImageDraw

FINE, KEPT = 6, 2                                 # dots per unit while drawing, and in the finished picture
INK, PAPER = '#0b1a27', '#f7ecd4'

def rgb(c): return np.array([int(c[i:i+2], 16) for i in (1, 3, 5)], float)
def mix(a, b, part): return '#%02x%02x%02x' % tuple(int(round(v)) for v in rgb(a)*(1-part)+rgb(b)*part)

def curve(points, closed=True, step=8):
    """A soft line through the points."""
    n, out = len(points), []
    at = (lambda i: points[i % n]) if closed else (lambda i: points[min(max(i, 0), n-1)])
    for i in range(n if closed else n-1):
        a, b, c, d = [np.array(at(i+k), float) for k in (-1, 0, 1, 2)]
        for t in np.arange(step)/step: out.append(tuple(.5*(2*b+(c-a)*t+(2*a-5*b+4*c-d)*t*t+(3*b-a-3*c+d)*t**3)))
    return out+(out[:1] if closed else [tuple(points[-1])])

def arc(x0, y0, rx, ry, large, sweep, x, y):
    """The points of an elliptic arc that is not turned."""
    dx, dy = (x0-x)/2/rx, (y0-y)/2/ry
    far = max(1, math.hypot(dx, dy))
    rx, ry, dx, dy = rx*far, ry*far, dx/far, dy/far
    off = math.sqrt(max(0, 1/max(dx*dx+dy*dy, 1e-9)-1))*(-1 if large == sweep else 1)
    cx, cy = off*dy, -off*dx
    a, b = math.atan2(dy-cy, dx-cx), math.atan2(-dy-cy, -dx-cx)
    if sweep and b < a: b += math.tau
    if not sweep and b > a: b -= math.tau
    mx, my = (x0+x)/2+cx*rx, (y0+y)/2+cy*ry
    return [(mx+rx*math.cos(a+(b-a)*t/16), my+ry*math.sin(a+(b-a)*t/16)) for t in range(1, 17)]

def lines(path):
    """The lines of a path as points."""
    if not isinstance(path, str): return [list(path)]
    out, x, y = [], 0, 0
    for word, rest in re.findall(r'([MLHVCQAZ])([^MLHVCQAZ]*)', path):
        v = [float(n) for n in re.findall(r'-?\d*\.?\d+(?:e-?\d+)?', rest)]
        if word == 'Z': out[-1].append(out[-1][0]); continue
        for i in range(0, len(v), {'H': 1, 'V': 1, 'C': 6, 'Q': 4, 'A': 7}.get(word, 2)):
            if word == 'M' and i == 0: out.append([])
            if word == 'C':
                a, b, c, d = np.array((x, y)), *np.array(v[i:i+6]).reshape(3, 2)
                out[-1] += [tuple(a*(1-t)**3+3*b*t*(1-t)**2+3*c*t*t*(1-t)+d*t**3) for t in np.arange(1, 13)/12]
            elif word == 'Q':
                a, b, c = np.array((x, y)), *np.array(v[i:i+4]).reshape(2, 2)
                out[-1] += [tuple(a*(1-t)**2+2*b*t*(1-t)+c*t*t) for t in np.arange(1, 11)/10]
            elif word == 'A': out[-1] += arc(x, y, v[i], v[i+1], v[i+3], v[i+4], v[i+5], v[i+6])
            else: out[-1].append((v[i], y) if word == 'H' else (x, v[i]) if word == 'V' else (v[i], v[i+1]))
            x, y = out[-1][-1]
    return out

def cloud(width, height, grain, seed):
    """Soft spots between -1 and 1; grain is their size."""
    small = np.random.default_rng(seed).random((int(height/grain)+3, int(width/grain)+3)).astype('float32')
    return np.asarray(Image.fromarray(small).resize((width, height), Image.BICUBIC))*2-1

class Sheet:
    def __init__(s, width, height, ground):
        s.width, s.height = width, height
        s.image = Image.new('RGB', (width*FINE, height*FINE), ground)
        s.pen = ImageDraw.Draw(s.image)
        s.glow = np.zeros((height*KEPT, width*KEPT, 3))
        s.frames = [(1, 0, 0, 1, 0, 0)]

    def at(s, x, y, size=1, turn=0, flip=False):
        """What is drawn inside "with" stands there."""
        a, b, c, d, e, f = s.frames[-1]
        k, l = size*math.cos(math.radians(turn)), size*math.sin(math.radians(turn))
        g = -1 if flip else 1
        s.frames.append((g*(a*k+c*l), g*(b*k+d*l), c*k-a*l, d*k-b*l, a*x+c*y+e, b*x+d*y+f))
        return s
    def __enter__(s): return s
    def __exit__(s, *_): s.frames.pop()

    def dots(s, points):
        """Where the hand puts them."""
        a, b, c, d, e, f = s.frames[-1]
        out = []
        for x, y in points:
            x, y = a*x+c*y+e, b*x+d*y+f
            out.append(((x+.5*math.sin(x*.13+y*.09)+.28*math.sin(y*.31-x*.17+2))*FINE, (y+.5*math.sin(y*.12-x*.1+1)+.28*math.sin(x*.29+y*.19))*FINE))
        return out

    @staticmethod
    def close(points, step=3):
        """More points on long straight lines, so that the hand can shake."""
        out = [points[0]]
        for (x0, y0), (x, y) in zip(points, points[1:]):
            n = max(1, int(math.hypot(x-x0, y-y0)/step))
            out += [(x0+(x-x0)*i/n, y0+(y-y0)*i/n) for i in range(1, n+1)]
        return out

    def wash(s, path, colour, strength=1, shade=0):
        """Paint without a line. shade: how wide the lower right is darker and the upper left lighter."""
        for line in lines(path):
            p = s.dots(s.close(line+line[:1]))
            if strength == 1 and not shade:
                s.pen.polygon(p, fill=colour)
                continue
            x0, y0 = [int(min(q[i] for q in p))-2 for i in (0, 1)]
            x1, y1 = [int(max(q[i] for q in p))+3 for i in (0, 1)]
            mask = Image.new('L', (x1-x0, y1-y0))
            ImageDraw.Draw(mask).polygon([(x-x0, y-y0) for x, y in p], fill=int(255*strength))
            s.image.paste(colour, (x0, y0), mask)
            if not shade: continue
            far = int(shade*FINE)
            for way, tone, part in ((1, '#fff3d0', .3), (-1, '#1b2447', .26)):
                moved = Image.new('L', mask.size)
                moved.paste(mask, (way*far, way*far))
                s.image.paste(tone, (x0, y0), ImageChops.subtract(mask, moved).point(lambda v: int(v*part)))

    def line(s, path, width=1.6, colour=INK, gaps=None):
        """A pen that is pressed now more, now less. gaps: lengths drawn and left out."""
        size = math.sqrt(abs(s.frames[-1][0]*s.frames[-1][3]-s.frames[-1][1]*s.frames[-1][2]))
        for line in lines(path):
            p, gone = s.dots(s.close(line)), 0
            for (x0, y0), (x, y) in zip(p, p[1:]):
                far = math.hypot(x-x0, y-y0)
                n = max(1, int(far/2.5))
                for i in range(n):
                    gone += far/n/FINE
                    if gaps and gone % sum(gaps) > gaps[0]: continue
                    r = width*min(1, .35+.65*size)*FINE/2*(1+.16*math.sin(gone*.21+x0*.01)+.1*math.sin(gone*.57))
                    u, v = x0+(x-x0)*i/n, y0+(y-y0)*i/n
                    s.pen.ellipse((u-r, v-r, u+r, v+r), fill=colour)

    def draw(s, path, colour, width=1.7, shade=2.2, ink=INK):
        """Paint with its outline."""
        s.wash(path, colour, shade=shade)
        if width: s.line(path, width, ink)

    def box(s, x, y, w, h, colour, **more): s.draw(f'M{x} {y}H{x+w}V{y+h}H{x}Z', colour, **more)
    def oval(s, x, y, rx, ry, colour, **more): s.draw(f'M{x-rx} {y}A{rx} {ry} 0 0 1 {x+rx} {y}A{rx} {ry} 0 0 1 {x-rx} {y}Z', colour, **more)
    def disc(s, x, y, r, colour, **more): s.oval(x, y, r, r, colour, **more)

    def shine(s, x, y, r, colour='#ffb84a', strength=.6):
        """A lamp: it lights what lies around it, when everything is drawn."""
        a, b, c, d, e, f = s.frames[-1]
        x, y, r = (a*x+c*y+e)*KEPT, (b*x+d*y+f)*KEPT, r*KEPT*math.sqrt(abs(a*d-b*c))
        x0, x1, y0, y1 = max(0, int(x-r)), min(s.glow.shape[1], int(x+r)), max(0, int(y-r)), min(s.glow.shape[0], int(y+r))
        if x0 >= x1 or y0 >= y1: return
        v, u = np.mgrid[y0:y1, x0:x1]
        fade = np.clip(1-np.hypot(u-x, v-y)/r, 0, 1)**2*strength
        s.glow[y0:y1, x0:x1] = 1-(1-s.glow[y0:y1, x0:x1])*(1-fade[..., None]*rgb(colour)/255)

    def blush(s, x, y, r, colour, strength):
        """Colours what has been painted so far, most of all in the middle."""
        v, u = np.mgrid[0:s.height, 0:s.width]
        fade = np.clip(1-np.hypot(u-x, v-y)/r, 0, 1)**1.4*strength*255
        s.image.paste(colour, (0, 0), Image.fromarray(fade.astype('uint8')).resize(s.image.size, Image.BICUBIC))

    def finish(s, seed, edge, cup=None):
        """Paint that has run a little on rough paper and ends before its rim; light; folds, and where a cup has stood."""
        a = np.asarray(s.image.reduce(FINE//KEPT), float)/255
        h, w = a.shape[:2]
        wet = cloud(w, h, 150, seed)*.5+cloud(w, h, 46, seed+1)*.32+cloud(w, h, 15, seed+2)*.18
        a *= (1+.085*wet+.022*cloud(w, h, 2.6, seed+3))[..., None]
        v, u = np.mgrid[0:h, 0:w]
        away = np.minimum(np.minimum(u, w-u), np.minimum(v, h-v))/KEPT+5*wet
        part = (np.clip(1-away/40, 0, 1)**2*.5)[..., None]
        a = a*(1-part)+a*rgb(edge)/255*part
        part = np.clip((away-7)/1.6, 0, 1)[..., None]
        a = a*part+rgb(PAPER)/255*(.93+.03*wet[..., None])*(1-part)
        if cup:
            far = np.hypot(u/KEPT-cup[0], v/KEPT-cup[1])-34+1.5*wet
            a *= 1-(np.exp(-(far/1.7)**2)*(.5+.25*wet)+.1*(far < 0))[..., None]*(1-rgb('#b0703a')/255)
        for fold in (u-w*.335, u-w*.668, v-h*.502):                  # it has been in a pocket
            a *= (1+.1*np.exp(-((fold+3)/4)**2)-.13*np.exp(-((fold-2)/3)**2)-.035*np.exp(-np.abs(fold)/40))[..., None]
        return Image.fromarray((np.clip(1-(1-np.clip(a, 0, 1))*(1-s.glow), 0, 1)*255).astype('uint8'))
