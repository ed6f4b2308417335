using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Takes a pet off its work, or puts it back.</summary>
public sealed class SetPetWorkerButtonController : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private Text _text;

    public event Action? ButtonClicked;

    public void Init() => Listen(_button, nameof(Button.Clicked), () => ButtonClicked?.Invoke());

    public void SetWorker(bool isWorker) => _text.Term = isWorker ? "ui_pet_remove_worker" : "ui_pet_set_worker";

    /// <param name="blockedTerm">Why it can't be used; null if it can.</param>
    public void SetAvailable(string? blockedTerm) => _button.SetBlocked(blockedTerm?.ToLocalized());
}
