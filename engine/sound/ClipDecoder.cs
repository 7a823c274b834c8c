using Concentus;

namespace Brindlecourt.Engine;

/// <summary>Unpacks a clip piece by piece, just before each is heard: a whole piece of music would keep the player waiting.</summary>
internal sealed class ClipDecoder
{
    private const int PacketLength = ClipCoding.PacketLength;
    private const int RunUp = ClipCoding.RunUp;

    private readonly ReadOnlyMemory<byte>[] _packets;
    private readonly bool[] _isUnpacked;
    private readonly short[] _samples;
    private readonly bool _isLoop;
    private readonly short[] _piece = new short[2 * PacketLength];
    private readonly IOpusDecoder _decoder = ClipCoding.MakeDecoder();
    private int _nextPacket;

    /// <param name="samples">Where the clip goes.</param>
    public ClipDecoder(byte[] packed, short[] samples, bool isLoop)
    {
        _packets = ClipCoding.Split(packed, samples.Length / 2);
        _isUnpacked = new bool[_packets.Length];
        _samples = samples;
        _isLoop = isLoop;
        Unpack(0, 0);
    }

    /// <summary>From one sample to another, of one channel. Beyond its end, a loop goes on at its beginning.</summary>
    public void Unpack(int from, int to)
    {
        var length = _samples.Length / 2;
        var last = to >= length ? _packets.Length - 1 : RunUp + (to / PacketLength);
        for (var packet = RunUp + (Math.Max(0, from) / PacketLength); packet <= last; packet++)
        {
            if (!_isUnpacked[packet])
            {
                _isUnpacked[packet] = true;
                Decode(packet);
                Keep(2 * (packet - RunUp) * PacketLength);
            }
        }

        if (_isLoop && to >= length)
        {
            Unpack(0, Math.Min(to - length, length - 1));
        }
    }

    private void Decode(int packet)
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
                _decoder.Decode(_packets[_nextPacket++].Span, _piece, PacketLength);
            }
            catch (OpusException)
            {
                // This is the sound device's thread, and a damaged packet is no more than a short gap.
                Array.Clear(_piece);
            }
        }
    }

    private void Keep(int start)
    {
        var seam = _isLoop ? Math.Min(_piece.Length, _samples.Length) : 0;
        for (var i = 0; i < _piece.Length; i++)
        {
            var beyond = start + i - _samples.Length;
            if (beyond < 0)
            {
                _samples[start + i] = _piece[i];
            }
            else if (beyond < seam)
            {
                // The coder errs in another way at each end. What follows the end fades into the beginning, so no step is left.
                _samples[beyond] = (short)float.Lerp(_piece[i], _samples[beyond], (float)beyond / seam);
            }
        }
    }
}
