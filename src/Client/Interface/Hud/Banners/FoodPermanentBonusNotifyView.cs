/*
 * Turns the lasting food bonuses that the player has yet to be told about into banners. The
 * provider queues one model per such bonus at Init and again on each PermanentBonusReceived, and
 * the view casts the model back to read its description. IsActual and SetNotified both go to the
 * shared bonuses model, so once one banner is marked as seen, Dequeue drops the copies of it that
 * still wait.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>Announces the lasting bonus of a dish that was eaten for the first time.</summary>
public sealed class FoodPermanentBonusNotifyView : NotifyView
{
    [Authored] private StatusBarItemView _icon;
    [Authored] private Text _name;
    [Authored] private Text _status;

    public override void Show(BattleNotificationModel model)
    {
        var bonus = ((FoodPermanentBonusNotificationModel)model).Description;
        _icon.Setup(References.StatusBarItemViews[bonus.Type], 0, isFading: false);
        var stat = new TooltipProperty(References.TooltipProperties[bonus.TooltipStatId], bonus.Amount);
        stat.SetWorld(Manager.RunningWorld);
        _name.SetLocalizedText(stat.FormatNameValue(bold: false, colorize: false));
        _status.Term = "ui_cooking_permanent_bonus_acquired";
        Manager.SoundManager.PlaySound("brk_quest_updated");
    }
}

public sealed class FoodPermanentBonusNotificationModel(FoodPermanentBonusDescription description, FoodPermanentBonusesModel bonuses)
    : BattleNotificationModel
{
    public FoodPermanentBonusDescription Description => description;

    public override float AnimationDuration => 2.5f;

    public override bool IsActual() => bonuses.GetNotificationState(description) != FoodPermanentBonusNotification.None;

    public override void SetNotified() => bonuses.SetNotified(description);

    public override string GetViewAddress() => "@FoodBonusNotify";
}

public sealed class FoodPermanentBonusesNotificationProvider : NotificationProvider
{
    public override void Init(World world, BattleNotificationQueue queue)
    {
        var bonuses = world.Player.Cooking.FoodPermanentBonuses;
        Events.Add(bonuses, nameof(bonuses.PermanentBonusReceived), (FoodPermanentBonusDescription _) => QueuePending());
        // Picks up bonuses that were already pending before the subscription, for which no event
        // will come.
        QueuePending();

        void QueuePending()
        {
            foreach (var bonus in bonuses.GetNotNotifiedBonuses())
                queue.AddNotification(new FoodPermanentBonusNotificationModel(bonus, bonuses));
        }
    }
}
