using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>Where somebody answers questions, shows how many the player has, and keeps that up to date.</summary>
public sealed class AIChatBattleUiController : MainUiLazyController
{
    /// <summary>Seconds between two requests to the server.</summary>
    private const double Pause = 10;

    /// <summary>Metres from whoever answers.</summary>
    private const float Range = 6;

    [Authored] private AIChatLimitsController _limitsController;

    private double _nextRequestTs;
    private CharacterModel? _answerer;

    private AIChatModel Model => Player.AIChat;

    protected override void OnInit()
    {
        _limitsController.Hide();
        _answerer = Battle.Location.Characters.GetValues().FirstOrDefault(character => Model.IsAvatarChatActive(character.AvatarView.Id));
        SetWanted(_answerer is not null);
    }

    protected override void OnUpdate()
    {
        if (!IsInited)
            return;
        _limitsController.SetVisible(_answerer?.Position.IsInRangeXZ(Hero.Position, Range) == true);
        if (Now < _nextRequestTs || (Model.Limits is { } limits && !(Model.IsWaitingForLimitUpdate() && Now >= limits.NextDailyLimitResetTs)))
            return;

        _nextRequestTs = Now + Pause;
        _limitsController.Show(Manager);
        Manager.AIChatManager.GetLimitsRequest(Model.SetLimits);
    }
}
