using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Cards on the HUD that announce the ladders which have begun, each once, at home, and only while no window is open.</summary>
public sealed class LaunchNotificationsController : HudPart
{
    private const float SecondsBetweenLooks = 5;

    [Authored] private LadderStartNotificationWidget[] _cards;
    [Authored] private float _betweenAppearDelay = 1;

    private float _untilNextLook;

    /// <summary>The score of a run has the same place on the screen.</summary>
    private bool IsInRun => Player.CanyonChallengeModel.IsWaveActiveOrReserved
        || Manager.BattleController?.Location.Description.Id == References.SpiritCave.LocationId;

    protected override void OnInit()
    {
        foreach (var card in _cards)
            card.Init(Manager);
        _untilNextLook = SecondsBetweenLooks;
    }

    protected override void OnDispose()
    {
        foreach (var card in _cards)
            card.Dispose();
    }

    protected override void OnUpdate()
    {
        if (!IsInited)
            return;
        if (IsInRun)
            Array.ForEach(_cards, static card => card.Withdraw());
        else if ((_untilNextLook -= Stage.Time.Delta) <= 0)
            _untilNextLook = ShowNext() ? _betweenAppearDelay : SecondsBetweenLooks;
    }

    private bool ShowNext()
    {
        if (Manager.BattleController is { IsHome: false } || Manager.DialogsManager.HasDialogs || !References.CanyonChallengeDescription.FeatureActiveRequirement.Check(Player, World))
            return false;

        foreach (var ladder in Manager.LadderManager.Ladders)
        {
            if (Manager.LadderManager.NeedStartNotify(ladder.Id) && CardOf(ladder) is null && CardOf(null) is { } free)
            {
                free.Show(ladder);
                return true;
            }
        }

        return false;
    }

    private LadderStartNotificationWidget? CardOf(LadderModel? ladder) => Array.Find(_cards, card => card.Ladder == ladder);
}
