using System.Globalization;
using Brindlecourt.Sound;

namespace Brindlecourt.Players;

/// <summary>Records what the player hears, as a wave file with a list of all sounds that began and of those that were cut off.</summary>
internal sealed class Tape
{
    private const float FrameSeconds = 1f / 60f;

    private readonly Session _session;
    private readonly string _path;
    private readonly short[] _samples;
    private readonly List<string> _list = [];
    private readonly Dictionary<AudioPlayer, (string Address, float Time)> _playing = [];
    private int _recorded;

    public Tape(Session session, string folder, int seconds)
    {
        (_session, _path, _samples) = (session, Path.Combine(folder, "tape"), new short[2 * SoundClip.SampleRate * seconds]);
        session.FrameSeconds = FrameSeconds;
        session.Stepped += Record;
    }

    private void Record()
    {
        // The tape stands in for the loudspeaker, also after the game was started again.
        World.Current.HasSoundDevice = true;
        var next = _samples.AsSpan(_recorded);
        next = next[..Math.Min(next.Length, 2 * (int)MathF.Round(Time.ScreenDelta * SoundClip.SampleRate))];
        World.Current.Mixer.Render(next);
        _recorded += next.Length;
        if (BGMManager.Instance is { } music && SEManager.Instance is { } effects)
        {
            foreach (var player in music.AudioPlayers.Concat(effects.AudioPlayers))
            {
                Note(player);
            }
        }

        if (_recorded == _samples.Length)
        {
            Finish();
        }
    }

    private void Note(AudioPlayer player)
    {
        var now = (Address: player.CurrentAudioKey, Time: player.PlayedTime);
        if (now is { Address: not "", Time: 0f })
        {
            // Still loading, or over a moment ago.
            return;
        }

        var last = _playing.GetValueOrDefault(player, (Address: "", Time: 0f));
        _playing[player] = now;
        if (now.Address != "" && (now.Address != last.Address || now.Time < last.Time))
        {
            Write($"begins\t{now.Address}");
            if (AssetAddressUtility.IsSeAddress(last.Address))
            {
                Write($"cuts off\t{last.Address}\tafter {last.Time:0.00}");
            }
        }
    }

    private void Write(FormattableString line) => _list.Add(string.Create(
        CultureInfo.InvariantCulture, $"{_recorded / 2.0 / SoundClip.SampleRate:0.00}\t{line.ToString(CultureInfo.InvariantCulture)}"));

    private void Finish()
    {
        _session.Stepped -= Record;
        _session.FrameSeconds = Time.LongestFrame;
        World.Current.HasSoundDevice = false;
        WaveFile.Write(_path + ".wav", _samples);
        File.WriteAllLines(_path + ".tsv", _list);
        Console.WriteLine($"{_path}.wav is full. The journey goes on.");
    }
}
