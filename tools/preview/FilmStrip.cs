using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Preview;

/// <summary>Shows what happens on five by five cells as film strips: a row for each name, a picture for each moment.</summary>
internal abstract class FilmStrip(Request request)
{
    protected const int Cells = 5;

    private const float FrameSeconds = 1f / 60f;
    private const int Width = (int)(Cells * PuzzleSizeConfig.SLOT * 100f);

    private static readonly float[] Moments = [0.03f, 0.08f, 0.15f, 0.25f, 0.4f, 0.6f];
    private static readonly Color Ground = Color.Parse("#201B4C");

    public void Save()
    {
        GameContent.Open();
        Screen.Resize(Width, Width);
        using var painter = new SkiaPainter(Width * Moments.Length, Width * request.Names.Count);
        for (var row = 0; row < request.Names.Count; row++)
        {
            using var world = new World();
            new SceneObject("Camera").AddComponent<Camera>().HalfHeight = Cells * PuzzleSizeConfig.SLOT / 2f;
            Play(request.Names[row].Split(':'));
            for (var i = 0; i < Moments.Length; i++)
            {
                while (Time.Now < Moments[i])
                {
                    world.Step(FrameSeconds);
                }

                painter.SetPart(i * Width, row * Width, Width - 2f, Width - 2f);
                painter.Clear(Ground);
                painter.Draw(world.Draw());
            }
        }

        painter.Save(request.File);
    }

    /// <summary>Sets the scene and begins what is to be seen.</summary>
    /// <param name="words">The name and what follows it after colons.</param>
    protected abstract void Play(string[] words);
}
