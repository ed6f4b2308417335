using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Warns of a device that is too weak or too old for the game.</summary>
[TypeKey<DialogController>("system_requirements")]
public sealed class SystemRequirementsDialogController : ModalDialogController
{
    private const string DefaultHeaderTerm = "system_requirements_dialog_title";

    [Authored] private Text _text;
    [Authored] private Text _header;
    [Authored] private Toggle _checkBox;

    /// <summary>Receives whether the warning isn't to be shown again.</summary>
    public event Action<bool>? OnConfirm;

    /// <summary>Changes the texts to those about the end of support; it doesn't show them.</summary>
    public void ShowVersionDeprecation()
    {
        _header.Term = "notification_os_version_support_end_header";
        _text.Term = "notification_os_version_support_end";
    }

    protected override void OnInit()
    {
        _header.Term = DefaultHeaderTerm;
        if (!_manager.SystemRequirementHelper.OsVersionValidate())
            ShowVersionDeprecation();
        else
            _text.Term = "system_requirements_dialog_memory_text";
    }

    protected override void OnDispose() => OnConfirm = null;

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override void OnConfirmButtonClick()
    {
        OnConfirm?.Invoke(_checkBox.IsOn);
        base.OnConfirmButtonClick();
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }
}
