namespace Murvel.Client.Ui.Effects;

/// <summary>Takes the colour out of an image, for what the player doesn't have yet.</summary>
public sealed class GrayscaleImage : ControllerBase
{
    [Authored] private Image _image;

    public void SetGrayscaleActive(bool active) => _image.Material = active ? Stage.Assets.Load<Material>("mat/ui(grey=1)") : null;
}
