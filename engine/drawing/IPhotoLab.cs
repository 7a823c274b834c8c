namespace Brindlecourt.Engine;

/// <summary>Turns what was photographed into pixels and files. The window is one; a program without a window may bring its own.</summary>
public interface IPhotoLab
{
    Texture Develop(DrawList list, int width, int height);

    byte[] ToJpeg(Texture photo);
}
