namespace Brindlecourt.Engine;

/// <summary>At the top of a template whose copies take their pictures from an atlas: a load by address reads its pages, and holds them.</summary>
public interface IAtlasOwner
{
    SpriteAtlas SpriteAtlas { get; }
}
