/*
 * Draws named scenes, stages and templates into the cells of one picture file. Save starts one
 * game, then for each name loads a scene, lets it run for the requested time and draws it. Show
 * turns a name into a scene, and ShowTemplate builds one around a bare template and has the sample
 * classes fill it. The game is shared by all the names, so what a sample does to the player or the
 * clock carries over to later cells. StartGame also serves the other sheets.
 */
using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Preview;

/// <summary>Shows each thing on a screen of its own, and puts the screens side by side into one picture.</summary>
internal sealed class Sheet(Request request)
{
    private const float FrameSeconds = 1f / 60f;
    private const int MostColumns = 5;

    private static readonly Color Ground = Color.Parse("#7E5C98");

    public void Save()
    {
        var columns = request.Window is null ? Math.Min(request.Names.Count, MostColumns) : 1;
        // Rounds up, so that a last row that is not full still gets its place: seven names make
        // five columns and (7 + 4) / 5 = 2 rows.
        var rows = (request.Names.Count + columns - 1) / columns;
        var scale = request.Names.Count == 1 ? 1f : 0.5f;
        var (width, height) = ((int)(Screen.DesignWidth * scale), (int)(Screen.DesignHeight * scale));
        // A requested window size replaces the scaled design size, and the cells then stand in a
        // single column.
        if (request.Window is { } window)
        {
            (width, height) = window;
            Screen.ResizeWindow(width, height);
        }
        else
        {
            Screen.Resize(width, height);
        }

        using var painter = new SkiaPainter(width * columns, height * rows);
        using var world = StartGame(request);
        for (var i = 0; i < request.Names.Count; i++)
        {
            painter.SetPart(i % columns * width, i / columns * height, width, height);
            painter.Clear(Ground);
            Show(request.Names[i]);
            // A step of no length comes between loading and playing, because Play searches the
            // world for the canvas stack of the new scene.
            world.Step(0f);
            if (request.State is { } state)
            {
                Play(state, request.Names[i]);
            }

            for (var seconds = 0f; seconds < request.Seconds; seconds += FrameSeconds)
            {
                world.Step(FrameSeconds);
            }

            painter.Draw(world.Draw());
        }

        painter.Save(request.File);
    }

    /// <summary>A new player with a folder that nobody else uses.</summary>
    public static World StartGame(Request request)
    {
        // The caller owns the world and must dispose of it. The writable path is set before
        // anything is opened or initialized, so that saving goes to the fresh folder, and the
        // master data cache is cleared after the language has changed, so that nothing cached
        // under the former one remains.
        var world = new World();
        Log.Written += static (level, text, exception) => Console.Error.WriteLine($"{level}: {text} {exception}");
        PlatformUtility.SetWritablePath(Directory.CreateTempSubdirectory("preview").FullName);
        GameContent.Open();
        AtStartupInitializer.Initialize();
        PackedStageArchives.PutInPlaceOfDownloads();
        UserDataAccessorManager.ProfileDataAccessor.UpdateLanguage(request.Language);
        MasterDataAccessor.ClearCache();
        return world;
    }

    private static void Show(string name)
    {
        if (BoardStrip.IsStage(name))
        {
            PuzzleStageSettingUtility.SetEventStageData(StageFile.Load(name));
            var puzzle = UserDataAccessorManager.PuzzleDataAccessor;
            // The accessor only takes an increase, so the difference is passed: for a file named
            // 30.stage and a player at stage 1 that is 29. A file name that is no number leaves
            // the stage as it is.
            puzzle.IncreaseCurrentStageNo(int.TryParse(Path.GetFileNameWithoutExtension(name), out var number) ? number - puzzle.CurrentStageNo : 0);
            name = SceneName.Puzzle;
        }

        if (name.StartsWith(DebugStoryMansion.Prefix, StringComparison.Ordinal))
        {
            Scenes.Define(name, () => DebugStoryMansion.Show(name.Split(':')));
        }
        else if (name.StartsWith(DebugCharacterTest.Prefix, StringComparison.Ordinal))
        {
            Scenes.Define(name, () => DebugCharacterTest.Show(name.Split(':')));
        }
        else if (!Templates.Exists("Scene/" + name))
        {
            // A name without a scene template of its own is taken as the path of a plain template,
            // and gets a scene made for it under that same name.
            Scenes.Define(name, () => ShowTemplate(name));
        }

        Scenes.Load(name);
    }

    private static void ShowTemplate(string name)
    {
        var scene = Templates.Make<CanvasStack>("Prefab/Common/SceneBase");
        var shown = Templates.Make(name, scene.RootTransform);
        shown.SetActive(true);
        if (shown.Get<DialogBox>() is { } dialog)
        {
            Fill(dialog);
        }

        if (shown.Get<StackableCanvas>() is { } window)
        {
            scene.Push(window);
        }

        // Each of the three looks for the kinds it knows and passes over the rest, so one template
        // can go through them all. They come after the push, when the window is already on the
        // stack.
        ShopSamples.Fill(shown);
        SeasonSamples.Fill(shown);
        EventSamples.Fill(shown);
    }

    private static void Play(string state, string name)
    {
        var root = World.Find<CanvasStack>()!.Object;
        var animator = root.GetBelow<Animator>() ?? throw new InvalidOperationException($"{name} has no animator.");
        animator.Play(state);
    }

    /// <summary>Dialogs get their texts when they open; these are among the longest.</summary>
    private static void Fill(DialogBox dialog)
    {
        dialog.Title = StringMasterData.Get("UI_ERROR_SAVE_FAIL_TITLE");
        dialog.Body = StringMasterData.Get("UI_DIALOG_RESTORE_CONFIRM");
        dialog.OkText = StringMasterData.Get("UI_DIALOG_OK");
        dialog.CancelText = StringMasterData.Get("UI_DIALOG_CANCEL");
    }
}
