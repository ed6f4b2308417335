using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The pictures of the touch pad.</summary>
public sealed class DpadContainer : Component
{
    /// <summary>The player can walk only while it is active.</summary>
    [Authored] public SceneObject DpadRoot { get; private set; }

    [Authored] public SceneObject DpadVisual { get; private set; }

    [Authored] public Rect DpadTransform { get; private set; }

    /// <summary>The knob.</summary>
    [Authored] public Rect JoystickTransform { get; private set; }

    /// <summary>The tutorial puts its hint beside it.</summary>
    [Authored] public Rect DpadBorderTransform { get; private set; }

    [Authored] public SceneObject[] HighlightObjects { get; private set; }

    [Authored] public UiAnimator HighlightAnimator { get; private set; }
}
