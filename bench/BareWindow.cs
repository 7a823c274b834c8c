using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Brindlecourt.Bench;

/// <summary>
/// An empty window of the graphics library: what every game on it begins with. It is small, for without a graphics card the
/// processor fills its pixels, and they are not what is measured.
/// </summary>
internal sealed class BareWindow : Game
{
    /// <param name="divisor">1 for the size at which the game is played.</param>
    public BareWindow(int divisor = 4)
    {
        _ = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            PreferredBackBufferWidth = (int)Engine.Screen.DesignWidth / divisor,
            PreferredBackBufferHeight = (int)Engine.Screen.DesignHeight / divisor,
            SynchronizeWithVerticalRetrace = false,
        };
    }

    protected override void Draw(GameTime gameTime) => GraphicsDevice.Clear(Color.Black);
}
