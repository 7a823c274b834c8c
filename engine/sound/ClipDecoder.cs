using Concentus;

namespace Brindlecourt.Engine;

/// <summary>
/// Unpacks a clip piece by piece, just before each is heard. An effect keeps its pieces; of music, which would take 16 MB, only the
/// last second stays.
/// </summary>
internal sealed class ClipDecoder
{
    private const int PacketLength = ClipCoding.PacketLength;
    private const int RunUp = ClipCoding.RunUp;
    private const int PiecesOfMusic = 50;

    private readonly ReadOnlyMemory<byte>[] _packets;
    private readonly (int Number, short[]? Samples)[] _pieces;
    private readonly int _length;
    private readonly bool _isLoop;
    private readonly IOpusDecoder _decoder = ClipCoding.MakeDecoder();
    private short[]? _afterEnd;
    private int _nextPacket;

    public ClipDecoder(byte[] packed, int length, bool isLoop)
    {
        _packets = ClipCoding.Split(packed, length);
        _pieces = new (int, short[]?)[isLoop ? PiecesOfMusic : _packets.Length];
        _length = length;
        _isLoop = isLoop;
        GetPiece(0);
    }

    /// <summary>Fills <paramref name="stereo"/> with a stretch that lies within the clip.</summary>
    /// <param name="from">In samples of one channel.</param>
    public void CopyTo(int from, Span<short> stereo)
    {
        Unpack(from, stereo);
        if (_isLoop && _afterEnd is null && from + (stereo.Length / 2) == _length)
        {
            Unpack(_length, _afterEnd = new short[2 * Math.Min(PacketLength, _length)]);
        }

        // The coder errs in another way at each end. What follows the end fades into the beginning, so no step is left.
        for (int i = 0, at = 2 * from; i < stereo.Length && at < _afterEnd?.Length; i++, at++)
        {
            stereo[i] = (short)float.Lerp(_afterEnd[at], stereo[i], (float)at / _afterEnd.Length);
        }
    }

    private void Unpack(int from, Span<short> stereo)
    {
        while (!stereo.IsEmpty)
        {
            var samples = GetPiece(from / PacketLength).AsSpan(2 * (from % PacketLength));
            var count = Math.Min(samples.Length, stereo.Length);
            samples[..count].CopyTo(stereo);
            stereo = stereo[count..];
            from += count / 2;
        }
    }

    private short[] GetPiece(int number)
    {
        ref var piece = ref _pieces[number % _pieces.Length];
        if (piece.Samples is null || piece.Number != number)
        {
            piece = (number, piece.Samples ?? new short[2 * PacketLength]);
            Decode(RunUp + number, piece.Samples);
        }

        return piece.Samples;
    }

    private void Decode(int packet, short[] samples)
    {
        if (packet != _nextPacket)
        {
            _decoder.ResetState();
            _nextPacket = packet - RunUp;
        }

        while (_nextPacket <= packet)
        {
            try
            {
                _decoder.Decode(_packets[_nextPacket++].Span, samples, PacketLength);
            }
            catch (OpusException)
            {
                // This is the sound device's thread, and a damaged packet is no more than a short gap.
                Array.Clear(samples);
            }
        }
    }
}
