using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>Opens the calendar while it runs, and has a mark when something can be claimed. It is what unlocks the calendar.</summary>
public sealed class RewardCalendarHudButtonController : HudButtonController
{
    /// <summary>Seconds.</summary>
    private const int CalmTime = 15;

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
    /// On arriving, other windows have something to tell already, and the player something to do. Whoever leaves earlier finds it on
    /// coming home.
    /// </summary>
    private IEnumerator PresentInCalm()
    {
        var pin = World.BattlepassSystem.PinnedTask;
        var step = pin.QuestSubject;
        for (var calm = 0; calm < CalmTime || !Hero.Actions.IsEmpty || Hero.Movement.Direction is not null; calm++)
        {
            yield return Wait.Seconds(1);
            if (!IsCalm() || pin.QuestSubject != step)
                (calm, step) = (0, pin.QuestSubject);
        }

        Battle.BattleDialogsPresenter.Add(new RewardCalendarDialogPresenter(Battle));
    }

    private bool IsCalm() => Battle.IsHome && !Battle.HasDialogs() && BattleUi.State == BattleUiState.Default
        && !BattleUi.Container.ConversationController.IsActive && Targets.EnemyTarget is null;
}
