using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Takes a pet along, or returns the one that is.</summary>
public sealed class TakePetButtonController : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private Text _text;

    public event Action? ButtonClicked;

    public void Init() => Listen(_button, nameof(Button.Clicked), () => ButtonClicked?.Invoke());

    /// <param name="blockedTerm">Why it can't be used; null if it can.</param>
    /// <param name="currentSelected">The pet is with the player already.</param>
    public void SetReason(string? blockedTerm, bool currentSelected)
    {
        _text.Term = currentSelected ? "ui_pet_enclosure_button_return_pet" : "ui_pet_enclosure_button_take_pet";
        _button.SetBlocked(blockedTerm?.ToLocalized());
    }
}
