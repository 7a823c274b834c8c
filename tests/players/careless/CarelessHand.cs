/*
 * Picks and carries out one deed at a time. Each call of DoSomething either gives the turn to the
 * sensible hand, which follows the current errand, or does something thoughtless with fingers,
 * keys or text and then waits a moment. How often sense wins depends on the place, on what has
 * been done there, and on a percentage drawn anew with each errand. The choices made here come
 * from the seeded dice, so one draw more or less changes the rest of a seed's game.
 */
using System.Numerics;
using Brindlecourt.App;

namespace Brindlecourt.Players;

/// <summary>
/// Taps, drags and presses Escape without waiting for anything. It is curious about what it has seldom tapped, and for a while it
/// follows an errand, or it would never win a stage or finish a room.
/// </summary>
internal sealed class CarelessHand(Session session, Dice dice, SensibleHand sensibleHand, Tally tally, Errand firstErrand)
{
    /// <summary>So many come before an errand leads on.</summary>
    private const int DeedsInNewPlace = 3;

    /// <summary>
    /// Careless deeds by place, over the whole game. Turns given to the sensible hand do not count.
    /// </summary>
    private readonly Dictionary<string, int> _deeds = [];
    private readonly Dictionary<string, int> _taps = [];
    private Errand _errand = firstErrand;
    private int _sensePercent = 80;
    private int _deedsLeft = 150;

    private Vector2 AnyPixel => new(dice.Between(-Screen.Margin, Screen.Width + (float)Screen.Margin), dice.Between(0f, Screen.Height));

    public void DoSomething()
    {
        // The first errand lasts 149 calls, and the 150th draws the next. A draw of 30 covers the
        // drawing call and 29 more.
        if (--_deedsLeft <= 0)
        {
            _errand = dice.Weighted(Enum.GetValues<Errand>(), static errand => errand switch
            {
                Errand.Stage or Errand.Story => 2,
                Errand.Account => 0.5,
                _ => 1,
            });
            (_sensePercent, _deedsLeft) = (dice.OneOf(0, 0, 50, 80, 95), dice.Between(30, 150));
        }

        // A board takes a hundred deeds, and a stray one too often ends it.
        var isAtBoard = Sight.Scene is PuzzlePresenter { Operability.CanOperate: true };
        var place = World.Find<SystemOverlay>()?.Object.Name ?? Sight.Place;
        // A percentage of 0, two draws in five, stays careless even at a board, so some boards are
        // played without sense.
        var usualPercent = isAtBoard && _sensePercent > 0 ? 90 : World.Find<MansionView>() is null ? _sensePercent : 30;
        if (dice.Percent(_deeds.GetValueOrDefault(place) < DeedsInNewPlace ? 25 : usualPercent))
        {
            sensibleHand.Follow(_errand);
            return;
        }

        _deeds[place] = _deeds.GetValueOrDefault(place) + 1;
        tally.CountPlaces();
        dice.OneOf<Action>(TapSomething, TapSomething, TapSomething, TapSomething, TapSomething, TapAndEscape, TapTwice, TapAnywhere, Escape,
            Drag, DoSomethingOdd)();
        // Half of these waits are shorter than about 0.12 s, for the scale is logarithmic.
        session.Wait(dice.AnyScale(0.01f, 1.5f));
    }

    private void TapSomething() => TapAt(ChoosePixel());

    private void TapAnywhere() => TapAt(AnyPixel);

    private void TapTwice()
    {
        // Chosen once, so the second tap lands on the same pixel even if the first has changed
        // what lies there.
        var pixel = ChoosePixel();
        TapAt(pixel);
        session.Wait(dice.Between(0f, 0.3f));
        TapAt(pixel);
    }

    private void TapAndEscape()
    {
        TapSomething();
        session.Wait(dice.Between(0f, 0.3f));
        Escape();
    }

    private void Escape()
    {
        session.Press(Key.Back);
        if (dice.Percent(30))
        {
            session.Wait(dice.Between(0.2f, 0.4f));
            session.Press(Key.Back);
        }
    }

    private void Drag()
    {
        var (from, reach) = (AnyPixel, dice.AnyScale(20f, 700f));
        session.Note($"drags from {from:0}");
        session.Run(Finger.Drag(from, from + new Vector2(dice.Between(-reach, reach), dice.Between(-reach, reach)), dice.Between(0f, 0.6f)));
    }

    private void DoSomethingOdd() => dice.OneOf<Action>(HoldThroughEscape, TapWithTwoFingers, TurnWheel, Write)();

    private void HoldThroughEscape()
    {
        Pointer.Press(ChoosePixel());
        session.Press(Key.Back);
        session.Wait(dice.Between(0f, 0.8f));
        Pointer.Lift();
    }

    private void TapWithTwoFingers()
    {
        // The finger with id 1 goes down first and is lifted first, so for a moment the other one
        // is left alone on the screen.
        Pointer.Press(ChoosePixel(), id: 1);
        Pointer.Press(ChoosePixel());
        session.Step();
        Pointer.Lift(id: 1);
        session.Wait(dice.OneOf(0f, 0.25f));
        Pointer.Lift();
    }

    private void TurnWheel() => session.Scroll(AnyPixel, dice.Between(-8, 8));

    private void Write()
    {
        session.Type(dice.OneOf("a", "  ", "123456789", "たんぶりん", "<b>[x]%s", "WWWWWWWWWWWWWWWWWWWW"));
        session.Press(dice.OneOf(Enum.GetValues<Key>()));
    }

    private void TapAt(Vector2 pixel)
    {
        session.Note($"taps {pixel:0}, on {Pointer.ObjectAt(pixel)?.Path ?? "nothing"}");
        session.Run(Finger.Drag(pixel, pixel, 0f));
    }

    private Vector2 ChoosePixel()
    {
        var place = Sight.Place;
        if (Sight.Targets() is not { Count: > 0 } targets)
        {
            return AnyPixel;
        }

        // The rows of a list, or the cells of a board, are as interesting together as one button.
        var kinds = targets.GroupBy(target => $"{place}/{target.Object.Name.Split('(')[0]}").ToList();
        // A kind never aimed at weighs 1, after one aim 0.5, after nine 0.1: it grows rare but
        // never drops out.
        var kind = dice.Weighted(kinds, kind => 1.0 / (1 + _taps.GetValueOrDefault(kind.Key)));
        _taps[kind.Key] = _taps.GetValueOrDefault(kind.Key) + 1;
        var target = dice.OneOf([.. kind]);
        session.Note($"aims at {target.Object.Path}");
        return target.Pixel;
    }
}
