/*
 * Shows the question limits only where some character in the battle has an active chat. It asks
 * for the limits at the start, and a change of them in the player's model plans the next request,
 * which OnUpdate sends when its time has come.
 */
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Shared.Network;

namespace Murvel.Client.Company;

/// <summary>Where somebody answers questions, shows how many the player has, and keeps that up to date.</summary>
public sealed class AIChatBattleUiController : MainUiLazyController
{
    [Authored] private AIChatLimitsController _limitsController;

    /// <summary>
    /// Null while no request is planned.
    /// </summary>
    private double? _updateLimitsTs;

    private AIChatModel Model => Player.AIChat;

    protected override void OnInit()
    {
        _limitsController.Hide();
        var hasAnswerer = Battle.Location.Characters.GetValues().Any(character => Model.IsAvatarChatActive(character.AvatarView.Id));
        SetWanted(hasAnswerer);
        if (!hasAnswerer)
            return;

        // Listening starts before the request, so that its answer can already plan the next one.
        Listen(Model, nameof(Model.OnLimitsChanged), (AIChatLimits? _) => PlanUpdate());
        _limitsController.Show(Manager);
        Manager.AIChatManager.GetLimitsRequest(Model.SetLimits);
    }

    protected override void OnUpdate()
    {
        if (_updateLimitsTs is not { } ts || Now < ts)
            return;

        // Cleared before asking, or each frame until the answer would send another request.
        _updateLimitsTs = null;
        Manager.AIChatManager.GetLimitsRequest(Model.SetLimits);
    }

    /// <summary>The next day brings new questions.</summary>
    private void PlanUpdate() => _updateLimitsTs = Model.IsWaitingForLimitUpdate() ? Model.Limits!.NextDailyLimitResetTs : null;
}
