using System.Diagnostics;

namespace Brindlecourt.Players;

/// <summary>
/// One player, all of whose fate comes from the seed: spells of carelessness and trouble, and after each of them the proof that
/// the game is still whole.
/// </summary>
internal sealed class CarelessGame : IDisposable, IPhotoLab
{
    private const int FramesBetweenPictures = 50;

    private readonly Dice _dice;
    private readonly Outset _outset;
    private readonly Session _session;
    private readonly Audit _audit;
    private readonly Troubles _troubles;
    private readonly SensibleHand _sensibleHand;
    private readonly CarelessHand _carelessHand;
    private readonly List<Exception> _errors = [];
    private double _playedSeconds;
    private long _frames;
    private float _usualFrameSeconds = 1f / 60f;

    public CarelessGame(int seed, Tally tally, bool isWide, bool isTalkative)
    {
        _dice = new Dice(seed);
        _outset = new Outset(seed, _dice);
        _session = _outset.Begin();
        if (isWide)
        {
            Session.Widen();
        }

        _session.IsTalkative = isTalkative;
        _audit = new Audit(_session, tally);
        _troubles = new Troubles(_session, _dice, _outset, _audit, tally);
        _sensibleHand = new SensibleHand(_session, _dice, _outset, _troubles);
        _carelessHand = new CarelessHand(_session, _dice, _sensibleHand, tally, _outset.FirstErrand);

        // What a killed program still does until the frame ends is no error, so errors are judged here.
        _session.Game.World.ExpectsErrors = true;
        Log.Written += NoteError;
        _session.Stepped += AfterFrame;
        Photo.Lab = this;
        Clipboard.Text = "";
    }

    public void Dispose()
    {
        Photo.Lab = null;
        Log.Written -= NoteError;
        _session.Dispose();
    }

    /// <param name="length">Of the careless spells together, on the game's clock.</param>
    public void Play(TimeSpan length)
    {
        for (var carelessSeconds = 0.0; carelessSeconds < length.TotalSeconds;)
        {
            var seconds = _dice.AnyScale(15f, 200f);
            BeCareless(seconds);
            carelessSeconds += seconds;
            _troubles.Heal();
            FindHome();
        }

        // Open orders and unrecorded ones are taken up when the program starts.
        _troubles.CloseAndStart(TimeSpan.FromMinutes(1));
        FindHome();
        _audit.CheckOrders();
        _sensibleHand.GoOnWithStory();
    }

    public string Describe() => _session.Describe();

    /// <summary>The frames tell whether two runs of a seed were the same.</summary>
    public override string ToString() => $"{_outset}, {_frames} frames";

    Texture IPhotoLab.Develop(DrawList list, int width, int height) => new(4, 4);

    private static bool IsTwin(SceneObject window) =>
        window.Get<StackableCanvas>() is { CanvasStack: not null } other && other != Sight.TopWindow && other.GetType() == Sight.TopWindow!.GetType();

    private void BeCareless(double seconds)
    {
        _usualFrameSeconds = _dice.OneOf(1f / 60f, 1f / 30f, 0.05f, 0.08f);
        _troubles.Begin();
        for (var end = _playedSeconds + seconds; _playedSeconds < end;)
        {
            try
            {
                _carelessHand.DoSomething();
            }
            catch (ProgramEnded)
            {
                // What the hand was about to do belongs to a screen that is gone.
            }
        }
    }

    private void FindHome()
    {
        _usualFrameSeconds = Time.LongestFrame;
        _sensibleHand.FindHome();
    }

    private void NoteError(Log.Level level, string text, Exception? exception)
    {
        if (level == Log.Level.Error && !_troubles.IsKilled)
        {
            _errors.Add(new UnreachableException(text, exception));
        }
    }

    private void AfterFrame()
    {
        _frames++;
        _playedSeconds += Time.ScreenDelta;
        _session.FrameSeconds = _dice.Percent(1) ? _dice.AnyScale(0.001f, 1.5f) : _usualFrameSeconds * _dice.Between(0.4f, 1.6f);
        if (_frames % FramesBetweenPictures == 0)
        {
            World.Current.Draw();
        }

        if (_errors is [var error, ..])
        {
            throw new PlayerFailure($"An error was logged: {error.Message} {error.InnerException}");
        }

        if (Sight.TopWindow is { } top and not (DialogBox or RewardDialog) && Sight.Scene!.CanvasStack.RootTransform.Children.Any(IsTwin))
        {
            throw new PlayerFailure($"{top.Object.Name} is open twice.");
        }

        _audit.Check();
        _troubles.StrikeIfDue();
    }
}
