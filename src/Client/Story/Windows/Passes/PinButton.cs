using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>Pins a task or a quest to the HUD; lit while it is pinned.</summary>
public sealed class PinButton : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private SceneObject _on;
    [Authored] private SceneObject _off;

    public event Action? Clicked
    {
        add => _button.Clicked += value;
        remove => _button.Clicked -= value;
    }

    public void Show(bool isOffered, bool isPinned)
    {
        Owner.SetActive(isOffered);
        _on.SetActive(isPinned);
        _off.SetActive(!isPinned);
    }
}
