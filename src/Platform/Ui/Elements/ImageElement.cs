using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>A picture; its attributes are those of <see cref="Image"/>. It lets pointers through.</summary>
public sealed class ImageElement : UiElement
{
    /// <summary>Keeps the sprite's proportions.</summary>
    public bool KeepAspect { get; set; }

    protected override void AddComponents(SceneObject target) =>
        target.Add<Image>(image => (image.PreserveAspect, image.RaycastTarget) = (KeepAspect, false));
}
