using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>Opens the calendar while it runs, and has a mark when something can be claimed. It is what unlocks the calendar.</summary>
public sealed class RewardCalendarHudButtonController : HudButtonController
{
    /// <summary>Seconds of standing still.</summary>
    private const int CalmTime = 15;

    /// <summary>Seconds since the program was started.</summary>
    private const int SettlingTime = 20 * 60;

    private RewardCalendarModel Model => Player.RewardCalendar;

    protected override void Subscribe()
    {
        Listen(World.QuestSystem, nameof(QuestSystem.OnQuestCompleted), (Quest _) => OnQuestCompleted());
        Listen(Model, nameof(Model.OnChanged), UpdateState);
        Listen(Player.Vips.Global, nameof(VipModel.OnActiveChanged), UpdateState);
        Model.Unlock();
        if (Battle.IsHome && Model.IsEnabled() && Model.HasAvailableReward())
            Battle.Run(PresentInCalm());
    }

    protected override void UpdateState()
    {
        SetWanted(Model.IsEnabled() && !Model.IsFinished());
        SetNotification(Model.HasClaimableReward(), 0);
    }

    protected override void OnButtonClick() => Manager.DialogsManager.Get<RewardCalendarDialog>()?.Show();

    private void OnQuestCompleted()
    {
        if (Model.IsEnabled())
            return;
        Model.Unlock();
        if (Model.IsEnabled())
            Battle.Run(PresentInCalm());
    }

    /// <summary>
    /// Whoever has just sat down to play wants to go on with the story, so the button's mark has to do for a while. Whoever leaves home
    /// earlier finds the window on coming back.
    /// </summary>
    private IEnumerator PresentInCalm()
    {
        while (Stage.Time.Now < SettlingTime || Battle.Leisure is not { Rest: >= CalmTime })
            yield return Wait.Seconds(1);
        Battle.BattleDialogsPresenter.Add(new RewardCalendarDialogPresenter(Battle));
    }
}
