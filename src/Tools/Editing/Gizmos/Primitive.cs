using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>A point or an area that its parent's layer keeps as an object, so that it can be moved like one.</summary>
public abstract class Primitive : Component
{
    /// <summary>Its rotation counts.</summary>
    public bool RotateEnabled { get; set; }

    internal WrittenAngles Angles { get; } = new();

    public abstract void DrawGizmos(Gizmos gizmos, Color color);

    /// <summary>Shows the whole layer.</summary>
    public void DrawSelectedSelf(Gizmos gizmos)
    {
        if (Owner.Parent?.Get<IGizmosRedirect>() is not { } layer)
            return;

        var settings = EditorServices.Of(Stage).GizmosSettings;
        settings.UpdateForcedSelected(Owner.Parent);
        layer.DrawRedirected(gizmos);
        settings.UpdateForcedSelected(null);
    }
}
