using Murvel.Platform.Objects;
using Murvel.Platform.Ui.Graphics;

namespace Murvel.Platform.Ui.Elements;

/// <summary>A picture; its attributes are those of <see cref="Image"/>. It lets pointers through.</summary>
public sealed class ImageElement : UiElement
{
    /// <summary>Keeps the sprite's proportions.</summary>
    public bool KeepAspect { get; set; }

    protected override void AddComponents(SceneObject target) =>
        target.Add<Image>(image => (image.PreserveAspect, image.RaycastTarget) = (KeepAspect, false));
}
