/*
 * Packs the drawings, copies the pose files beside them under the same relative paths, and then
 * tries out the figures of the packed index. The trial needs both earlier results on disk, so it
 * comes last and only while no error is known.
 */
using System.Reflection;
using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Content;

/// <summary>Drawings become textures and an index of sprites and figures, which take along what they can do.</summary>
public sealed class PicturesStep : PackStep
{
    public override string Folder => "pictures";

    protected override IEnumerable<Assembly> Code => [typeof(PicturePacker).Assembly, typeof(PictureIndex).Assembly];

    protected override void Pack(string source, string output, Problems problems)
    {
        foreach (var problem in PicturePacker.Pack(source, output))
        {
            problems.Add(problem.File, problem.Line, problem.Advice);
        }

        foreach (var file in Directory.GetFiles(source, "*.poses", SearchOption.AllDirectories))
        {
            var target = Path.Combine(output, Path.GetRelativePath(source, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target, overwrite: true);
        }

        if (problems.Count == 0)
        {
            CheckPoses(source, output, problems);
        }
    }

    private static void CheckPoses(string source, string output, Problems problems)
    {
        // Resources looks in the output root, one level above the pictures folder.
        Resources.Folder = Path.GetDirectoryName(output)!;
        foreach (var figure in PictureIndex.Read(output).Figures)
        {
            try
            {
                // Only the exception matters here: looking for a pose makes the player read the
                // figure's poses, and a mistake in them surfaces as a ContentException.
                new FigurePlayer { Figure = figure }.Find("");
            }
            catch (ContentException exception)
            {
                problems.Add(exception, source, output);
            }
        }
    }
}
