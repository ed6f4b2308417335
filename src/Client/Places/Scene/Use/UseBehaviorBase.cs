using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>What using things of one tag means. The player first walks up to the target; then it is checked again and acted on.</summary>
[TypeFamily(typeof(BattleController))]
public abstract class UseBehaviorBase(BattleController battle) : PlayerBehaviour(battle)
{
    /// <summary>It can't be used at home from the announcement of an invasion until its results are shown.</summary>
    public virtual bool IsBehaviorLockedByInvasionPreparation => false;

    /// <summary>Of the use that was started last.</summary>
    protected IUseTargetController? CurrentTarget { get; private set; }

    /// <summary>For commands that the use button shall wait for, and that steering shall end.</summary>
    protected object CommandLock => Battle.PlayerController.UseBehaviors.CommandLock;

    protected DialogsManager Dialogs => Manager.DialogsManager;

    /// <summary>Only picking something by hand is quiet enough.</summary>
    public static bool IsNeedToDisableStealth(IUseTargetController target) =>
        target.GetLocationObject() is not ResourceObjectModel { Description.ToolTag: "" };

    /// <summary>Asked right after a use has started. If not, a held button repeats the use.</summary>
    public virtual bool IsSingleTap() => true;

    /// <summary>The term on the use button.</summary>
    public virtual string GetVerb(IUseTargetController target) => target is GameCharacterController ? "ui_hud_talk" : "ui_hud_use";

    /// <summary>The button's picture.</summary>
    public virtual UseSprites GetPicture(IUseTargetController target) => UseSprites.DefaultSprite;

    /// <summary>The sprite that the target's own design names, in place of that picture.</summary>
    public virtual string? GetSprite(IUseTargetController target) => null;

    /// <returns>Whether the player has set out.</returns>
    public bool Use(IUseTargetController target)
    {
        if (!target.CheckUse() || !Check(target))
            return false;

        CurrentTarget = target;
        Owner.Command.Use(target, isPlayer: true, CommandLock, DoAction);
        (target as IBuildingUseTarget)?.OnUsed();
        if (IsNeedToDisableStealth(target))
            PlayerModel.States.Stealth.Deactivate();
        return true;
    }

    /// <summary>A refusal tells the player why.</summary>
    protected virtual bool Check(IUseTargetController target) => true;

    protected abstract void Action(IUseTargetController target);

    protected void TurnTo(IUseTargetController target) => PlayerModel.SetDirectionTo(target.GetOrigin().Position);

    protected void NotifyRequiredTool(InventoryStackDescription tool) => Notify("ui_notify_required_tool".ToLocalized(NameOf(tool)));

    protected void ShowMessage(string headerTerm, string textTerm, Action<bool>? onClose = null)
    {
        var dialog = Dialogs.Get<ShowMessageNotifyDialog>();
        dialog?.SetText(headerTerm, textTerm);
        dialog?.Show(onClose);
    }

    private void DoAction()
    {
        if (CurrentTarget is { } target and not ILive { IsDestroyed: true } && Check(target))
            Action(target);
    }
}

/// <summary>A behaviour whose tag only targets of one class carry.</summary>
public abstract class UseBehaviorBase<TTarget>(BattleController battle) : UseBehaviorBase(battle)
    where TTarget : class, IUseTargetController
{
    protected sealed override bool Check(IUseTargetController target)
    {
        if (target is TTarget typed)
            return Check(typed);

        Battle.Stage.Log.Error($"{GetType().Name}: wrong target type '{target.GetType().Name}', expected {typeof(TTarget).Name}");
        return false;
    }

    protected sealed override void Action(IUseTargetController target) => Action((TTarget)target);

    /// <inheritdoc cref="UseBehaviorBase.Check"/>
    protected virtual bool Check(TTarget target) => true;

    protected abstract void Action(TTarget target);
}
