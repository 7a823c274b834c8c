using System.Buffers.Binary;
using Concentus;
using Concentus.Enums;

namespace Brindlecourt.Engine;

/// <summary>
/// Packs stereo samples with Opus: packets of 20 ms, each behind its length. They begin before the clip and go on after it, so that
/// both ends of a loop are coded as they are heard, next to each other.
/// </summary>
public static class ClipCoding
{
    /// <summary>In samples of one channel.</summary>
    internal const int PacketLength = SoundClip.SampleRate / 50;

    /// <summary>So many packets it takes a decoder to find into the sound.</summary>
    internal const int RunUp = 4;

    private const int BitsPerSecond = 96_000;
    private const int LargestPacket = 1275;

    // The same on every machine, whatever is installed there.
    static ClipCoding() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public static byte[] Pack(ReadOnlySpan<short> stereo, bool isLoop)
    {
        using var encoder = OpusCodecFactory.CreateEncoder(SoundClip.SampleRate, 2, OpusApplication.OPUS_APPLICATION_RESTRICTED_LOWDELAY);
        (encoder.Bitrate, encoder.Complexity) = (BitsPerSecond, 5);
        var length = stereo.Length / 2;
        var packed = new MemoryStream();
        var samples = new short[2 * PacketLength];
        var packet = new byte[sizeof(ushort) + LargestPacket];
        for (var number = 0; number < CountPackets(length); number++)
        {
            for (var i = 0; i < samples.Length; i++)
            {
                // Fed in early by as much as the coder lags.
                var at = (2 * (((number - RunUp) * PacketLength) + encoder.Lookahead)) + i;
                at = isLoop ? ((at % stereo.Length) + stereo.Length) % stereo.Length : at;
                samples[i] = at >= 0 && at < stereo.Length ? stereo[at] : default;
            }

            var bytes = encoder.Encode(samples, PacketLength, packet.AsSpan(sizeof(ushort)), LargestPacket);
            BinaryPrimitives.WriteUInt16LittleEndian(packet, (ushort)bytes);
            packed.Write(packet, 0, sizeof(ushort) + bytes);
        }

        return packed.ToArray();
    }

    internal static IOpusDecoder MakeDecoder() => OpusCodecFactory.CreateDecoder(SoundClip.SampleRate, 2);

    /// <exception cref="InvalidDataException">The file is damaged, or of a clip with another length.</exception>
    internal static ReadOnlyMemory<byte>[] Split(ReadOnlyMemory<byte> packed, int length)
    {
        var packets = new ReadOnlyMemory<byte>[CountPackets(length)];
        for (var i = 0; i < packets.Length; i++)
        {
            if (!BinaryPrimitives.TryReadUInt16LittleEndian(packed.Span, out var bytes) || sizeof(ushort) + bytes > packed.Length)
            {
                throw new InvalidDataException("The clip ends too early.");
            }

            packets[i] = packed.Slice(sizeof(ushort), bytes);
            packed = packed[(sizeof(ushort) + bytes)..];
        }

        return packets;
    }

    private static int CountPackets(int length) => RunUp + (length / PacketLength) + 2;
}
