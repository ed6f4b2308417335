using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Takes the colour out of an image, for what the player doesn't have yet.</summary>
public sealed class GrayscaleImage : ControllerBase
{
    [Authored] private Image _image;

    public void SetGrayscaleActive(bool active) => _image.Material = active ? Stage.Assets.Load<Material>("mat/ui(grey=1)") : null;
}
