using System.Collections;
using System.Diagnostics;
using Brindlecourt.App;
using Brindlecourt.Engine;
using Brindlecourt.Engine.Desktop;
using Brindlecourt.Server;

namespace Brindlecourt.Bench;

/// <summary>The whole game as a player starts it, with its server and its downloads, but turned frame by frame from outside.</summary>
internal sealed class Session : IPhotoLab, IDisposable
{
    private const float FrameSeconds = 1f / 60f;
    private const double SecondsToFirstTap = 1;
    private const double LongestWaitSeconds = 120;

    // Pixels are filled by the processor where there is no graphics card, so most frames only get their textures ready.
    private const int FramesForEachPicture = 20;

    /// <summary>A maximised window on most of them.</summary>
    public static readonly (int Width, int Height) Laptop = (1366, 768);

    private readonly GameServer? _server;
    private readonly World _world;
    private readonly BareWindow _window;
    private readonly Renderer _renderer;
    private readonly Stopwatch _frameWatch = Stopwatch.StartNew();
    private readonly bool _isWindowWhole;
    private FrameCost _photographing;

    /// <param name="day">On the server's clock, which decides what events run.</param>
    /// <param name="window">Its size. Without one, the window shows only a corner of the usual screen, which is filled sooner.</param>
    public Session(string day, (int Width, int Height)? window = null)
    {
        Environment.SetEnvironmentVariable(ServerClock.Variable, day);
        Launch.TryPrepare(out _server);
        _world = new World { HasSoundDevice = true };
        _isWindowWhole = window.HasValue;
        var (width, height) = window ?? ((int)Screen.DesignWidth, (int)Screen.DesignHeight);
        _window = _isWindowWhole ? new BareWindow(width, height) : new BareWindow();
        _window.RunOneFrame();
        _renderer = new Renderer(_window.GraphicsDevice);
        Photo.Lab = this;
        Screen.ResizeWindow(width, height);
        Chance.Seed(1);
        Launch.Begin();
    }

    /// <summary>With all that the frame took but the drawing itself, and with what the drawing allocated.</summary>
    public event Action<FrameCost>? FrameEnded;

    /// <summary>Otherwise frames follow each other at once, after the first second and unless the game waits for its server.</summary>
    public bool IsInRealTime { get; set; }

    public long TextureBytes => _renderer.TextureBytes;

    /// <summary>As after an earlier visit: no terms, no reminder, and this story and all before it are told and paid.</summary>
    public static void SkipTo(string lastStory) => SaveFileCache.SaveTogether(() =>
    {
        var (stories, progress) = (MasterDataAccessor.StoryConditionMaster, UserDataAccessorManager.StoryProgressDataAccessor);
        UserDataAccessorManager.ProfileDataAccessor.UpdateConfirmedTermsOfServiceVersion(TermsOfServiceConfirmDialog.CurrentVersion);
        UserDataAccessorManager.ProfileDataAccessor.FinishBackupRemind();
        foreach (var story in stories.InfoList.Take(stories.InfoList.ToList().FindIndex(story => story.StoryKey == lastStory) + 1))
        {
            progress.FinishStory(story.StoryKey);
            progress.SetRoomUnlockAnimationPlayed(story.RoomKey);
            if (stories.IsLastStory(story))
            {
                MasterDataAccessor.StoryRewardMaster.GetRewards(story.RoomKey).ToList().ForEach(progress.AddRewardFlag);
                progress.SetRoomClearAnimationPlayed(story.RoomKey);
            }
        }

        progress.ClearJustFinishedStory();
    });

    /// <summary>Does lines of a script between the frames, so that the player's own thinking counts for none of them.</summary>
    public void Do(params string[] lines)
    {
        foreach (var line in lines)
        {
            if (ScriptPlayer.Read(line, file: "", place: line) is { } deed)
            {
                Follow(deed);
            }
        }
    }

    public void RunUntil(Func<bool> condition)
    {
        for (var start = Time.ScreenNow; !condition();)
        {
            if (Time.ScreenNow > start + LongestWaitSeconds)
            {
                throw new TimeoutException($"Nothing more happens in {Scenes.CurrentName}.");
            }

            RunFrame();
        }
    }

    public void RunFrame()
    {
        var shortest = IsInRealTime || ConnectingView.IsConnecting || Time.ScreenNow < SecondsToFirstTap ? FrameSeconds : FrameSeconds / 16;
        while (_frameWatch.Elapsed.TotalSeconds < shortest)
        {
            Disk.Current.Pause(1);
        }

        _frameWatch.Restart();
        var start = FrameCost.Now;
        var began = Stopwatch.GetTimestamp();
        _photographing = default;
        _world.Step(FrameSeconds);
        var list = _world.Draw();
        _renderer.Prepare(list, began);
        var cost = FrameCost.Now - start - _photographing;
        if (!IsInRealTime && Time.Frame % FramesForEachPicture == 0)
        {
            Show(list);
            cost = cost with { Bytes = (FrameCost.Now - start).Bytes };
        }

        // Textures that were let go are deleted in this call.
        if (_isWindowWhole || Time.Frame % FramesForEachPicture == 0)
        {
            _window.GraphicsDevice.Present();
        }

        // As the sound device does on its own thread.
        _world.Mixer.Advance(FrameSeconds);
        FrameEnded?.Invoke(cost);
    }

    /// <summary>How long the window takes to fill its pixels with what it shows now, on average.</summary>
    public TimeSpan MeasureFilling(int pictures)
    {
        var list = _world.Draw();
        _renderer.PrepareWhole(list, Screen.FullWidth);
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < pictures; i++)
        {
            Show(list);
            _window.GraphicsDevice.Present();
        }

        return Stopwatch.GetElapsedTime(start) / pictures;
    }

    /// <summary>A photograph is drawing too; the textures that it needs are not.</summary>
    public Texture Develop(DrawList list, int width, int height)
    {
        _renderer.PrepareWhole(list, width);
        var start = FrameCost.Now - _photographing;
        var photograph = _renderer.Develop(list, width, height);
        _photographing = FrameCost.Now - start;
        return photograph;
    }

    public void Dispose()
    {
        _renderer.Dispose();
        _window.Dispose();
        _world.Dispose();
        _server?.Dispose();
    }

    private void Show(DrawList list) => _renderer.Show(list, Screen.FullWidth, Screen.Height, new(0, 0, Screen.FullWidth, Screen.Height));

    private void Follow(IEnumerator deed)
    {
        while (deed.MoveNext())
        {
            if (deed.Current is IEnumerator inner)
            {
                Follow(inner);
                continue;
            }

            RunFrame();
            RunUntil(() => deed.Current is not IWaitCondition { KeepWaiting: true } && SceneNavigator.Instance is not { IsTransition: true });
        }
    }
}
