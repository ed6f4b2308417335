/*
 * Shows the error page of the clan window, whose text and retry button depend on
 * Clans.SystemState. Retrying goes back to Loading, which starts the login over.
 */
using Murvel.Model.Company;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Says why there are no clans now, and what can be done about it.</summary>
public sealed class ErrorClanDialogState : ClanDialogState
{
    [Authored] private Button _retryButton;
    [Authored] private Text _errorLabel;

    public override ClanDialogStateType StateType => ClanDialogStateType.Error;

    protected override void OnInit() =>
        Listen(_retryButton, nameof(Button.Clicked), () => StateController?.ChangeState(ClanDialogStateType.Loading));

    protected override void OnShow()
    {
        var isOld = Clans.SystemState == ClanSystemState.WrongClientVersion;
        _errorLabel.Term = isOld ? "ui_clan_pvp_wrong_version" : "ui_clan_error_system";
        // While WrongClientVersion lasts, another try would end here again, as Loading goes on to
        // Tabs only for Ok.
        _retryButton.Owner.SetActive(!isOld);
    }

    protected override void OnHide()
    {
    }
}
