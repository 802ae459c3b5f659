using System.Security.Cryptography;

namespace Orvelund.Net;

/// <summary>
/// The cipher of the wire: single DES, every block of eight bytes by itself, with any key.
/// The system's own DES refuses some keys, and is not there at all on some machines; its triple DES is. Three of those in a row, with keys
/// that undo each other's steps, leave exactly one step: K -L K, -K M -K, K -M L is K. L and M need only be different from K and each other.
/// </summary>
public sealed class Des
{
    ICryptoTransform[] m_encKey = [], m_decKey = [];       // one direction belongs to the main thread, the other to the receiver

    public Des() => setDes(new byte[8]);

    /// <param name="key">only its first eight bytes count, and not their lowest bits</param>
    public void setDes(byte[]? key)
    {
        if (key == null) return;
        if (key.Length < 8) throw new ArgumentOutOfRangeException(nameof(key), "A key has eight bytes.");
        byte[] k = key[..8], l = [(byte)(k[0] ^ 0x80), .. k[1..]], m = [(byte)(k[0] ^ 0x40), .. k[1..]];
        using TripleDES first = _Triple(k, l, k), second = _Triple(k, m, k), third = _Triple(k, m, l);
        m_encKey = [first.CreateEncryptor(), second.CreateDecryptor(), third.CreateEncryptor()];
        m_decKey = [third.CreateDecryptor(), second.CreateEncryptor(), first.CreateDecryptor()];
    }

    static TripleDES _Triple(byte[] a, byte[] b, byte[] c)
    {
#pragma warning disable CA5350 // a weak cipher, but the one that the servers speak
        var triple = TripleDES.Create();
#pragma warning restore CA5350
        (triple.Mode, triple.Padding, triple.Key) = (CipherMode.ECB, PaddingMode.None, [.. a, .. b, .. c]);
        return triple;
    }

    /// <summary>Enciphers bytes in place; the length counts in whole blocks.</summary>
    public void encrypt(byte[] block, int index, int length = 8) => _Run(m_encKey, block, index, length);
    public void decrypt(byte[] block, int index, int length = 8) => _Run(m_decKey, block, index, length);

    static void _Run(ICryptoTransform[] steps, byte[] block, int index, int length)
    {
        if (length > 0) foreach (var step in steps) step.TransformBlock(block, index, length, block, index);
    }
}
