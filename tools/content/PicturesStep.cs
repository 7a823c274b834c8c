using System.Reflection;
using Brindlecourt.Pictures;

namespace Brindlecourt.Content;

/// <summary>Drawings become textures and an index of sprites and figures.</summary>
public sealed class PicturesStep : PackStep
{
    public override string Folder => "pictures";

    protected override IEnumerable<Assembly> Code => [typeof(PicturePacker).Assembly, typeof(Engine.PictureIndex).Assembly];

    protected override void Pack(string source, string output, Problems problems)
    {
        foreach (var problem in PicturePacker.Pack(source, output))
        {
            problems.Add(problem.File, problem.Line, problem.Advice);
        }
    }
}
