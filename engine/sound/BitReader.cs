using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Reads what a <see cref="BitWriter"/> has written.</summary>
internal ref struct BitReader(ReadOnlySpan<byte> bytes)
{
    private readonly ReadOnlySpan<byte> _bytes = bytes;
    private int _next;
    private ulong _open;
    private int _openBits;

    public uint Read(int bits)
    {
        Fill();
        var value = (uint)(_open >> 32 >> (32 - bits));
        Drop(bits);
        return value;
    }

    public uint ReadNumber(int lowBits)
    {
        Fill();
        var high = 0u;
        while (_open >> 32 == 0)
        {
            high += 32;
            Drop(32);
            Fill();
        }

        var zeros = BitOperations.LeadingZeroCount(_open);
        Drop(zeros + 1);
        return ((high + (uint)zeros) << lowBits) | Read(lowBits);
    }

    private void Drop(int bits)
    {
        _open <<= bits;
        _openBits -= bits;
    }

    private void Fill()
    {
        if (_next > _bytes.Length + 16)
        {
            throw new InvalidDataException("The packed numbers end too early.");
        }

        for (; _openBits <= 56; _openBits += 8)
        {
            _open |= (ulong)(_next < _bytes.Length ? _bytes[_next] : (byte)0) << (56 - _openBits);
            _next++;
        }
    }
}
