using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Keeps the images below it that have no sprite from showing as white boxes.</summary>
public sealed class HideMissingImage : Component
{
    protected override void OnStart()
    {
        foreach (var image in Owner.Down<Image>())
            image.Enabled = image.Sprite is not null;
    }
}
