/*
 * Switches the backdrop of fullscreen windows between a picture, a gradient and nothing. Init must
 * come first, since it keeps the template's own sprite, which Show puts back after SetImage has
 * replaced it. The handle of a loaded picture is held here until the next SetImage or Hide.
 */
using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>What lies behind the window that fills the screen: a picture, a gradient over the scene, or nothing.</summary>
public sealed class DialogBackgroundController : ControllerBase
{
    [Authored] private Image _background;
    [Authored] private CanvasGroup _gradientCanvas;

    private Sprite? _defaultBackground;
    private AssetHandle<Sprite>? _backgroundIconH;

    public void Init()
    {
        _defaultBackground = _background.Sprite;
        SetEmpty();
    }

    public void SetEmpty() => Set(image: false, gradient: false);

    public void Show()
    {
        _background.Sprite = _defaultBackground;
        Set(image: true, gradient: false);
    }

    public void SetGradient() => Set(image: false, gradient: true);

    /// <summary>
    /// Changes the gradient alone and leaves the picture as it is; while shown, the gradient also
    /// blocks input.
    /// </summary>
    public void SetGradient(bool isShow)
    {
        _gradientCanvas.Alpha = isShow ? 1 : 0;
        _gradientCanvas.BlocksInput = isShow;
    }

    public void SetImage(string spriteId)
    {
        // Lets go of the former picture first, as the field holds only one handle.
        Release();
        _backgroundIconH = Stage.Assets.LoadSpriteAsync(spriteId).SetToImageWhenReady(_background);
        Set(image: true, gradient: false);
    }

    public void Hide()
    {
        Release();
        SetEmpty();
    }

    private void Set(bool image, bool gradient)
    {
        _background.Enabled = image;
        SetGradient(gradient);
    }

    /// <summary>
    /// Forgetting the handle keeps a later call from releasing it twice.
    /// </summary>
    private void Release()
    {
        _backgroundIconH.ReleaseIfValid();
        _backgroundIconH = null;
    }
}
