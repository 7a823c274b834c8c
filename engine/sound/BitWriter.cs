namespace Brindlecourt.Engine;

/// <summary>Writes numbers that take as many bits as they need.</summary>
internal sealed class BitWriter
{
    private readonly List<byte> _bytes = [];
    private ulong _open;
    private int _openBits;

    public void Write(uint value, int bits)
    {
        _open = (_open << bits) | value;
        for (_openBits += bits; _openBits >= 8; _openBits -= 8)
        {
            _bytes.Add((byte)(_open >> (_openBits - 8)));
        }
    }

    /// <summary>Writes the low bits as they are, and what lies above them as that many zeros and a one.</summary>
    public void WriteNumber(uint value, int lowBits)
    {
        for (var high = value >> lowBits; high > 0; high--)
        {
            Write(0, 1);
        }

        Write(1, 1);
        Write(value & ((1u << lowBits) - 1), lowBits);
    }

    public byte[] ToArray() => [.. _bytes, (byte)(_open << (8 - _openBits))];
}
