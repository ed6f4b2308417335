namespace Murvel.Client.Ui.Effects;

/// <summary>Keeps the images below it that have no sprite from showing as white boxes.</summary>
public sealed class HideMissingImage : Component
{
    protected override void OnStart()
    {
        foreach (var image in Owner.Down<Image>())
            image.Enabled = image.Sprite is not null;
    }
}
