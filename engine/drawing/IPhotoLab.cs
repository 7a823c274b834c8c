namespace Brindlecourt.Engine;

/// <summary>Turns what was photographed into pixels. The window is one; a program without a window may bring its own.</summary>
public interface IPhotoLab
{
    Texture Develop(DrawList list, int width, int height);
}
