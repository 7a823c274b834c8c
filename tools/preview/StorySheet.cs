/*
 * Plays stories in the real replay scene and draws the game at each pause. Play is a lazy
 * sequence: it starts a game for each name, lets ComeTo bring the player to the story, and yields
 * a caption whenever ShowPages or ShowLists has something to see. While the sequence stands still
 * at a yield, Save draws the world as it is; asking for the next caption lets the game go on. Save
 * runs the sequence twice, once to count and once to draw.
 */
using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Preview;

/// <summary>Taps through stories in the replay scene, and takes a picture wherever one waits for the player.</summary>
internal sealed class StorySheet(Request request)
{
    private const string PagesPrefix = "story";
    private const string ListPrefix = "storylist";
    private const int MostColumns = 5;
    private const float FrameSeconds = 1f / 60f;

    // Long enough for a gesture to be at its height.
    private const float GestureSeconds = 0.3f;
    private const float WindowSeconds = 0.6f;

    /// <summary>
    /// Set by Play for each name and disposed of when Play moves on, so it may only be used between
    /// two steps of that sequence.
    /// </summary>
    private World _world = null!;

    /// <summary>
    /// Searched anew on each use, since each name has a world of its own. It is there only once
    /// ComeTo has loaded the replay scene.
    /// </summary>
    private static StoryReplayPresenter Replay => World.Find<StoryReplayPresenter>()!;

    public static bool IsStory(string name) => name.Split(':') is [PagesPrefix or ListPrefix, _, ..];

    public void Save()
    {
        // How many pictures there are is known only by playing.
        var count = Play().Count();
        var columns = Math.Clamp(count, 1, MostColumns);
        var (width, height) = request.Window ?? (count == 1 ? ((int)Screen.DesignWidth, (int)Screen.DesignHeight) : (400, 711));
        // The sheet keeps one row even if nothing was found to draw. Seven pictures need five
        // columns and (7 + 4) / 5 = 2 rows. The second run has to stop as often as the first, or
        // the cells no longer fit.
        using var painter = new SkiaPainter(width * columns, height * Math.Max(1, (count + columns - 1) / columns));
        Screen.ResizeWindow(width, height);
        foreach (var (index, caption) in Play().Index())
        {
            painter.SetPart(index % columns * width, index / columns * height, width - 2f, height - 2f);
            painter.Clear(Color.Parse("#7E5C98"));
            painter.Draw(_world.Draw());
            Console.WriteLine($"{index + 1}: {caption}");
        }

        painter.Save(request.File);
    }

    /// <summary>Stops at each picture, with what it shows.</summary>
    private IEnumerable<string> Play()
    {
        foreach (var words in request.Names.Select(name => name.Split(':')))
        {
            using var world = _world = Sheet.StartGame(request);
            var story = MasterDataAccessor.StoryConditionMaster.GetInfo(words[1]) ?? throw new ArgumentException($"There is no story '{words[1]}'.");
            ComeTo(story);
            var pictures = words[0] == ListPrefix ? ShowLists(story) : ShowPages(story);
            // A third word picks one picture, counted from 1. For 3 the story is still played
            // through the first two, because each picture comes out of the one before, and it is
            // left there once the third is drawn.
            foreach (var caption in words is [_, _, var number] ? pictures.Skip(int.Parse(number) - 1).Take(1) : pictures)
            {
                yield return caption;
            }

            RunState.End();
        }
    }

    private void ComeTo(StoryConditionMasterInfo next)
    {
        var progress = UserDataAccessorManager.StoryProgressDataAccessor;
        SaveFileCache.SaveTogether(() =>
        {
            // Finishes the stories that stand before the wanted one in the master list. Rooms
            // other than its own also have their clear animation marked as played.
            foreach (var story in MasterDataAccessor.StoryConditionMaster.InfoList.TakeWhile(story => story != next))
            {
                progress.FinishStory(story.StoryKey);
                if (story.RoomKey != next.RoomKey)
                {
                    progress.SetRoomClearAnimationPlayed(story.RoomKey);
                }
            }

            UserDataAccessorManager.ProfileDataAccessor.UpdateUserName(request.Language == "ja" ? "旅人" : "Traveller");
            progress.ClearJustFinishedStory();
            UserDataAccessorManager.MyRoomDataAccessor.ChangeCurrentRoom(next.RoomKey);
        });
        Scenes.Load(SceneName.StoryReplay);
        Run(WindowSeconds);
    }

    private IEnumerable<string> ShowPages(StoryConditionMasterInfo story)
    {
        Replay.PlayStory(story);
        // Each round looks at the top canvas, answers it if it waits for the player, and steps one
        // frame. Other canvases just get time to go on.
        while (Replay.IsBusy)
        {
            switch (Replay.CanvasStack.TopCanvas)
            {
                case StoryWindow { Presenter: { IsWaitingForTap: true } presenter }:
                    Run(GestureSeconds);
                    yield return presenter.CurrentPage?.Key ?? $"{story.StoryKey} is not written";
                    // Comes after the yield, so the page is drawn before it is turned.
                    presenter.OnBack();
                    break;
                case StorySelectDialog dialog:
                    Run(WindowSeconds);
                    yield return "a choice";
                    // The requested choice counts from 1 and is held within the buttons: with
                    // three of them, 5 presses the last. What is no number presses the first.
                    Press(dialog.Buttons[int.TryParse(request.Deeds, out var choice) ? Math.Clamp(choice, 1, dialog.Buttons.Count) - 1 : 0]);
                    break;
                case UserNameInputWindow window:
                    // The player already got a name in ComeTo, so this window is taken away
                    // without a picture.
                    window.RemoveFromStack();
                    break;
            }

            _world.Step(FrameSeconds);
        }
    }

    private IEnumerable<string> ShowLists(StoryConditionMasterInfo story)
    {
        yield return "the rooms to look back on";
        Press(World.Find<StoryReplaySelectRoomCell>()!.Object.GetBelow<Button>()!);
        yield return "the stories of the first one";

        // Those that are due would be paid before anything can be seen.
        var progress = UserDataAccessorManager.StoryProgressDataAccessor;
        // Progress is a fraction here and the rewards count in percent: at 0.4, those up to 40 are
        // flagged.
        MasterDataAccessor.StoryRewardMaster.GetRewards(story.RoomKey)
            .Where(reward => reward.Progress <= progress.CalcRoomProgress(story.RoomKey) * 100f).ToList().ForEach(progress.AddRewardFlag);
        World.Find<StoryReplayView>()!.HideUi();
        Replay.PushCanvasTemplate<StoryListWindow>(StoryListWindow.TemplatePath).LoadStoryList();
        Run(WindowSeconds);
        yield return "the story list";
        // Without a cell there is nothing to pay for, and the sequence ends after three pictures.
        if (World.Find<StoryListCell>() is not { } cell)
        {
            yield break;
        }

        Press(cell.PlayButton);
        yield return "without stars";
        Replay.CanvasStack.TopCanvas!.OnBack();
        Run(WindowSeconds);
        // The first press showed what happens without stars. Now the player gets just what the
        // story costs, and the same button is pressed again.
        UserDataAccessorManager.CurrencyDataAccessor.Add(CurrencyType.StoryCostStar, progress.CalcStoryCost(story));
        Press(cell.PlayButton);
        Run(story.TotalSteps > 1 ? request.Seconds : 0f);
        yield return "paying a step";
    }

    private void Press(Button button)
    {
        // The frame between pressing and lifting lets the game see the button held down; the time
        // afterwards lets a window finish opening.
        Pointer.Press(Camera.WorldToScreen(null, button.Object.Position));
        _world.Step(FrameSeconds);
        Pointer.Lift();
        Run(WindowSeconds);
    }

    private void Run(float seconds)
    {
        for (; seconds > 0f; seconds -= FrameSeconds)
        {
            _world.Step(FrameSeconds);
        }
    }
}
