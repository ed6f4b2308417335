using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Opens the contest of clans while there is one, where the clan has its raids: on its grounds, and on the world's map.</summary>
public sealed class GlobalMapClanChallengePvPBadgeController : HudPart
{
    [Authored] private Button _button;

    /// <summary>Until the contest begins.</summary>
    [Authored] private ModestTimerController _timer;

    public static bool IsShown(GameManager manager) =>
        manager.ClanPvPManager.IsChallengeActive() && manager.BattleController is null or { Location.IsMyClanBase: true };

    protected override void OnInit()
    {
        _timer.Init(Manager);
        Listen(_button, nameof(Button.Clicked), () =>
        {
            if (IsShown(Manager))
                Manager.DialogsManager.Get<ClanPvPChallengeDialog>()?.Show();
        });
        Listen(Player.Clan, nameof(ClanPlayerModel.OnStateChange), UpdateState);
        UpdateState();
    }

    protected override void OnDispose() => _timer.Dispose();

    private void UpdateState()
    {
        SetWanted(IsShown(Manager));
        _timer.Setup((int)(References.ClanPvPDescription.Challenge.StartTs - Now));
    }
}
