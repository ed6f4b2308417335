using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Playing;

/// <summary>A window that draws a whole frame only when a picture is wanted. What the game draws into textures is always drawn.</summary>
internal sealed class PlayDisplay : IDisplay, IDisposable
{
    /// <summary>A process can have one window at a time.</summary>
    private static readonly SemaphoreSlim Turn = new(1);

    private readonly Stage _stage;
    private readonly GameWindow _window;
    private bool _isPictureWanted;

    public PlayDisplay(Stage stage, int width, int height)
    {
        Turn.Wait();
        try
        {
            _window = new GameWindow(stage, new WindowOptions { Width = width, Height = height, Sound = false, WaitsForScreen = false });
        }
        catch
        {
            Turn.Release();
            throw;
        }

        _stage = stage;
        stage.Display = this;
        stage.Input.Reader = null;
    }

    public bool DrawsFrames { get; set; }

    public GraphicsCard Card => _window.Card;

    public void BringBack() => _window.BringBack();

    public bool IsFullscreen { get => _window.IsFullscreen; set => _window.IsFullscreen = value; }

    /// <summary>The next frame is drawn, so that there is one.</summary>
    public void TakeScreenshot(Action<Texture> receive)
    {
        _window.TakeScreenshot(receive);
        _isPictureWanted = true;
    }

    public void Draw(Stage stage)
    {
        if (DrawsFrames || _isPictureWanted)
            _window.Draw(stage);
        _isPictureWanted = false;
    }

    public void Draw(Stage stage, Camera camera) => _window.Draw(stage, camera);

    public void Draw(Stage stage, Camera camera, RenderTexture target, Area? within, Color clear, Action<RenderQueue> fill) =>
        _window.Draw(stage, camera, target, within, clear, fill);

    public void Draw(Stage stage, Material material, RenderTexture target, Area? within) => _window.Draw(stage, material, target, within);

    public Texture Read(RenderTexture source) => _window.Read(source);

    /// <summary>Shaders are compiled when a picture first needs them.</summary>
    public void WarmUp(ShaderVariant variant)
    {
    }

    public void Dispose()
    {
        _stage.Display = _window;
        _window.Dispose();
        Turn.Release();
    }
}
