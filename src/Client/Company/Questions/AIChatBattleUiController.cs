using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Story;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>Where somebody answers questions, shows how many the player has, and keeps that up to date.</summary>
public sealed class AIChatBattleUiController : MainUiLazyController
{
    /// <summary>Seconds between two requests to the server.</summary>
    private const double Pause = 10;

    [Authored] private AIChatLimitsController _limitsController;

    private double _nextRequestTs;

    private AIChatModel Model => Player.AIChat;

    protected override void OnInit()
    {
        _limitsController.Hide();
        SetWanted(Battle.Location.Characters.GetValues().Any(character => Model.IsAvatarChatActive(character.AvatarView.Id)));
    }

    protected override void OnUpdate()
    {
        if (!IsInited || Now < _nextRequestTs || (Model.Limits is { } limits && !(Model.IsWaitingForLimitUpdate() && Now >= limits.NextDailyLimitResetTs)))
            return;

        _nextRequestTs = Now + Pause;
        _limitsController.Show(Manager);
        Manager.AIChatManager.GetLimitsRequest(Model.SetLimits);
    }
}
