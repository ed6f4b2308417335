using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A row of images of which one stands out, such as the dots of pages.</summary>
public sealed class StateColorToggle : Component
{
    public List<Image> States { get; set; } = [];

    public Color EnabledColor { get; set; } = Color.White;

    public Color DisabledColor { get; set; }

    public void SetState(int state)
    {
        for (var i = 0; i < States.Count; i++)
            States[i].Color = i == state ? EnabledColor : DisabledColor;
    }
}
