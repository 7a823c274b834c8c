using System.Diagnostics;
using Brindlecourt.Engine;
using Brindlecourt.Engine.Desktop;

namespace Brindlecourt.Bench;

/// <summary>Times a scene, frame by frame, against its own sprites drawn with the bare library.</summary>
internal sealed class Race : IDisposable
{
    private const float FrameSeconds = 1f / 60f;

    private readonly BareWindow _window = new();
    private readonly Renderer _renderer;
    private readonly BareSprites _bareSprites;

    public Race()
    {
        _window.RunOneFrame();
        Screen.Resize(_window.GraphicsDevice.Viewport.Width, _window.GraphicsDevice.Viewport.Height);
        _renderer = new Renderer(_window.GraphicsDevice);
        Photo.Lab = _renderer;
        _bareSprites = new BareSprites(_window.GraphicsDevice, _renderer);
    }

    /// <summary>
    /// Runs the scene several times with the same chance. Each frame counts with its best time, for other programs use the
    /// machine too.
    /// </summary>
    public List<Lap> Run(Func<IDisposable> makeScene, int frames, int rounds)
    {
        var laps = new List<Lap>();
        for (var round = 0; round < rounds; round++)
        {
            Chance.Seed(1);
            using var scene = makeScene();

            // These load what the scene shows, and draw its letters as large as they are.
            RunFrame();
            _renderer.PrepareWhole(World.Current.DrawList);
            RunFrame();
            for (var i = 0; i < frames; i++)
            {
                var lap = RunFrame();
                if (round == 0)
                {
                    laps.Add(lap);
                }
                else
                {
                    laps[i] = new Lap(Math.Min(laps[i].Ours, lap.Ours), Math.Min(laps[i].Bare, lap.Bare));
                }
            }
        }

        return laps;
    }

    public void Dispose()
    {
        _bareSprites.Dispose();
        _renderer.Dispose();
        _window.Dispose();
    }

    private Lap RunFrame()
    {
        var start = Stopwatch.GetTimestamp();
        World.Current.Step(FrameSeconds);
        var list = World.Current.Draw();
        _renderer.Prepare(list, start);
        _renderer.Show(list, Screen.Width, Screen.Height, new(0, 0, Screen.Width, Screen.Height));
        var ours = Stopwatch.GetElapsedTime(start);
        _window.GraphicsDevice.Present();

        _bareSprites.Take(list);
        start = Stopwatch.GetTimestamp();
        _bareSprites.Draw();
        var bare = Stopwatch.GetElapsedTime(start);
        _window.GraphicsDevice.Present();
        return new Lap(ours.TotalMilliseconds, bare.TotalMilliseconds);
    }
}
