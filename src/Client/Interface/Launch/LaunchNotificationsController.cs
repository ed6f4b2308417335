using Murvel.Client.Challenges;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Cards on the HUD that announce the ladders which have begun, each once, and only while no window is open.</summary>
public sealed class LaunchNotificationsController : HudPart
{
    private const float SecondsBetweenLooks = 5;

    /// <summary>Seconds until it asks again whether a window is still open.</summary>
    private const float WindowCheckPeriod = 1;

    [Authored] private LadderStartNotificationWidget[] _cards;
    [Authored] private float _startDelay = 2;
    [Authored] private float _betweenAppearDelay = 1;

    private float _untilNextLook;

    /// <summary>On the world map the first one comes soon after the map is there.</summary>
    public void AfterLoadingScreenVanishes() => _untilNextLook = _startDelay;

    protected override void OnInit()
    {
        foreach (var card in _cards)
            card.Init(Manager);
        _untilNextLook = SecondsBetweenLooks;
        Listen(Manager.LadderManager, nameof(AbstractLadderManager.OnLaddersUpdated), LookNow);
        Listen(Manager.LadderManager, nameof(AbstractLadderManager.OnLadderNotified), (string _) => LookNow());
    }

    protected override void OnDispose()
    {
        foreach (var card in _cards)
            card.Dispose();
    }

    protected override void OnUpdate()
    {
        if (!IsInited || (_untilNextLook -= Stage.Time.Delta) > 0)
            return;
        _untilNextLook = Manager.DialogsManager.HasDialogs ? WindowCheckPeriod : ShowNext() ? _betweenAppearDelay : SecondsBetweenLooks;
    }

    private void LookNow() => _untilNextLook = 0;

    private bool ShowNext()
    {
        if (!References.CanyonChallengeDescription.FeatureActiveRequirement.Check(Player, World))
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
