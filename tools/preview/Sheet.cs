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
        GameContent.Open();
        PlatformUtility.SetWritablePath(Directory.CreateTempSubdirectory("preview").FullName);
        Log.Written += (level, text, exception) => Console.Error.WriteLine($"{level}: {text} {exception}");

        var columns = Math.Min(request.Names.Count, MostColumns);
        var rows = (request.Names.Count + columns - 1) / columns;
        var scale = request.Names.Count == 1 ? 1f : 0.5f;
        var (width, height) = ((int)(Screen.DesignWidth * scale), (int)(Screen.DesignHeight * scale));
        Screen.Resize(width, height);
        UserDataAccessorManager.ProfileDataAccessor.UpdateLanguage(request.Language);
        using var painter = new SkiaPainter(width * columns, height * rows);
        for (var i = 0; i < request.Names.Count; i++)
        {
            painter.SetPart(i % columns * width, i / columns * height, width, height);
            painter.Clear(Ground);
            using var world = new World();
            Show(request.Names[i]);
            for (var seconds = 0f; seconds < request.Seconds; seconds += FrameSeconds)
            {
                world.Step(FrameSeconds);
            }

            painter.Draw(world.Draw());
        }

        painter.Save(request.File);
    }

    private void Show(string name)
    {
        if (Templates.Exists("Scene/" + name))
        {
            Scenes.Load(name);
            return;
        }

        var scene = Templates.Make<CanvasStack>("Prefab/Common/SceneBase");
        var shown = Templates.Make(name, scene.RootTransform);
        if (shown.Get<DialogBox>() is { } dialog)
        {
            Fill(dialog);
        }

        if (shown.Get<StackableCanvas>() is { } window)
        {
            scene.Push(window);
        }

        if (request.State is { } state)
        {
            (shown.GetBelow<Animator>() ?? throw new InvalidOperationException($"{name} has no animator.")).Play(state);
        }
    }

    /// <summary>Dialogs get their texts when they open; these are among the longest.</summary>
    private static void Fill(DialogBox dialog)
    {
        dialog.Title = StringMasterData.Get("UI_ERROR_SAVE_FAIL_TITLE");
        dialog.Body = StringMasterData.Get("UI_ERROR_SAVE_FAIL");
        dialog.OkText = StringMasterData.Get("UI_DIALOG_OK");
        dialog.CancelText = StringMasterData.Get("UI_DIALOG_CANCEL");
    }
}
