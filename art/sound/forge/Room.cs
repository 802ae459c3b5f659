// A room: four short loops smear every sound, then eight delay lines feed each other.
// "seconds" is the time to fall by 60 dB, "size" 1 is a hall, 0.4 a cabin.
static class Room
{
    /// <summary>
    /// Returns only the echo, without the dry sound, and just as long as the input, so a tail needs
    /// silence at the end of dry.
    /// </summary>
    public static Sound Ring(Sound dry, double seconds, double size = 1, double damp = 0.35)
    {
        int[] length = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];
        var lines = length.Select(n => new double[(int)(n * size)]).ToArray();
        // A longer line is passed less often and so loses more each time: after "seconds" the
        // passes multiply to 0.001, which is -60 dB.
        var gain = lines.Select(l => Math.Pow(10, -3.0 * l.Length / (seconds * Sound.Rate))).ToArray();
        double[] low = new double[8], o = new double[8];
        var wet = new Sound(dry.Frames);
        var smear = new[] { dry.L, dry.R }.Select((side, s) => Smear(side, [142 + 9 * s, 379 - 7 * s, 487 + 5 * s, 677 - 11 * s], size)).ToArray();
        int delay = (int)(0.012 * size * Sound.Rate);
        for (int i = delay; i < dry.Frames; i++)
        {
            double sum = 0, left = 0, right = 0;
            for (int n = 0; n < 8; n++)
            {
                // Read before the same slot is overwritten below, so x is one full line length
                // old.
                double x = lines[n][i % lines[n].Length];
                low[n] += (1 - damp) * (x - low[n]);
                sum += o[n] = low[n] * gain[n];
                if (n % 2 == 0) left += n % 4 == 0 ? x : -x; else right += n % 4 == 1 ? x : -x;
            }
            // Taking a quarter of the sum from each of the eight mixes them without changing their
            // total energy; only gain and damp make the sound fade.
            for (int n = 0; n < 8; n++) lines[n][i % lines[n].Length] = o[n] - sum / 4 + smear[n % 2][i - delay];
            wet.L[i] = (float)(0.35 * left);
            wet.R[i] = (float)(0.35 * right);
        }
        return wet;
    }

    /// <summary>
    /// Each loop spreads a click over time but leaves the loudness of every pitch alone: a 1 comes
    /// out as -0.65, then 0.5775 one loop later.
    /// </summary>
    static double[] Smear(float[] side, int[] lengths, double size)
    {
        double[] x = side.Select(v => (double)v).ToArray();
        foreach (int length in lengths)
        {
            var loop = new double[Math.Max(1, (int)(length * size))];
            for (int i = 0; i < x.Length; i++)
            {
                double old = loop[i % loop.Length], fresh = x[i] + 0.65 * old;
                loop[i % loop.Length] = fresh;
                x[i] = old - 0.65 * fresh;
            }
        }
        return x;
    }
}
