using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Brindlecourt.Bench;

/// <summary>
/// An empty window of the graphics library: what every game on it begins with. It is small, for without a graphics card the
/// processor fills its pixels, and they are not what is measured.
/// </summary>
internal sealed class BareWindow : Game
{
    public BareWindow(int width = (int)Engine.Screen.DesignWidth / 4, int height = (int)Engine.Screen.DesignHeight / 4)
    {
        _ = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            SynchronizeWithVerticalRetrace = false,
        };
    }

    protected override void Draw(GameTime gameTime) => GraphicsDevice.Clear(Color.Black);
}
