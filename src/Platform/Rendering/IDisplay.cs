using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>Shows a stage to someone. The methods besides the first draw at once, in the middle of a frame.</summary>
public interface IDisplay
{
    GraphicsCard Card { get; }

    /// <summary>Covers the whole screen.</summary>
    bool IsFullscreen { get; set; }

    /// <summary>Puts the window before all others, also one that was minimised.</summary>
    void BringBack();

    void Draw(Stage stage);

    void Draw(Stage stage, Camera camera);

    void Draw(Stage stage, Camera camera, RenderTexture target, Area? within, Color clear, Action<RenderQueue> fill);

    void Draw(Stage stage, Material material, RenderTexture target, Area? within);

    Texture Read(RenderTexture source);

    void WarmUp(ShaderVariant variant);

    /// <summary>Hands over the next finished frame, interface included.</summary>
    void TakeScreenshot(Action<Texture> receive);
}
