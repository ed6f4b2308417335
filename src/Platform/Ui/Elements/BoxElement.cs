using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>An area for others, with a background if it has a panel or a colour.</summary>
public class BoxElement : UiElement
{
    public Sprite? Panel { get; set; }

    public Color? Color { get; set; }

    /// <summary>A soft shape behind the background.</summary>
    public Sprite? Shadow { get; set; }

    protected override void AddComponents(SceneObject target)
    {
        if (Panel is not null || Color is not null)
            target.Add<Image>(image => (image.Sprite, image.Color, image.Shadow) = (Panel, Color ?? Rendering.Color.White, Shadow));
    }
}
