/*
 * Runs a use that takes time. Both entry points turn a busy item away; otherwise `Begin` starts a
 * progress action on the character, locks the cell and calls `OnUsed`. Completion, clearing and
 * cancelling of that action all lead to `End`, which unlocks the cell and then either consumes the
 * item and calls `OnSuccess`, or calls `OnFail`. One behaviour object serves all items of its
 * kind, so its fields hold a single running use, and a new use ends the one before.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;

namespace Murvel.Client.Items;

/// <summary>A use that takes time, during which the item's cell is locked. The item is used up only if it isn't interrupted.</summary>
public abstract class ActionProgressInventoryItemBehaviour<TDescription>(GameManager manager)
    : InventoryItemBehaviour<TDescription>(manager)
    where TDescription : ActionProgressInventoryItemBehaviourDescription
{
    private const string BusyTerm = "mur_notif_item_using";

    private readonly Subscriptions _listeners = new();
    private ProgressBarSlot? _progressBar;
    private ItemUse? _running;

    /// <summary>
    /// True means that the use has begun, not that the item has been used up; that waits for `End`.
    /// </summary>
    public override bool UseInteractively(ItemUse use)
    {
        if (IsBusy(use))
        {
            NotifyHud(use, BusyTerm.ToLocalized());
            return false;
        }

        Begin(use);
        return true;
    }

    public override void UseNonInteractively(ItemUse use)
    {
        if (IsBusy(use))
            Battle?.BattleUiController.ShowHudNotify(BusyTerm.ToLocalized(), BattleUiNotifyHudType.Warning);
        else
            Begin(use);
    }

    protected abstract void OnUsed(CharacterModel user);

    protected abstract void OnSuccess(ItemUse use);

    protected abstract void OnFail();

    /// <summary>
    /// Compares descriptions, not stacks, so a second stack of the running item is busy too, though
    /// its own cell isn't locked.
    /// </summary>
    private bool IsBusy(ItemUse use) => use.Cell.CheckLocked() || _running?.Item == use.Item;

    private void Begin(ItemUse use)
    {
        var description = Describe(use);
        use.Character.Actions.Clear();
        // Ends a use that clearing this character's actions didn't end, such as one by another
        // character. It must come before `_running` is overwritten, or the earlier cell would stay
        // locked.
        End(isSuccess: false);

        var animation = World.References.AnimationViews.GetValueOrDefault(description.UseAnimation);
        var action = use.Character.ActionProgressAction(description.UseDuration, animation);
        _running = use;
        use.Cell.SetLockedByActionProgressBehaviour(true);
        Manager.DialogsManager.CloseAllDialogs();
        _listeners.Add(action, nameof(action.Completed), (CharacterAction _) => End(action.IsSuccess));
        _listeners.Add(action, nameof(action.Cleared), (CharacterAction _) => End(isSuccess: false));
        _listeners.Add(action, nameof(action.OnCanceled), (CharacterAction _) => End(isSuccess: false));
        if (description.UseDuration > 0 && Battle is { } battle)
        {
            _progressBar = new ProgressBarSlot(battle, "@PlayerProgressBar");
            _progressBar.Show(battle.PlayerCharacter.Transform, description.UseDuration);
        }

        OnUsed(use.Character);
    }

    /// <summary>
    /// Takes effect once per use: `_running` is null afterwards, so a later call returns at once.
    /// </summary>
    private void End(bool isSuccess)
    {
        if (_running is not { } use)
            return;

        _listeners.End();
        _progressBar?.Hide();
        (_running, _progressBar) = (null, null);
        use.Cell.SetLockedByActionProgressBehaviour(false);
        // A completed action still fails if the cell no longer holds the stack that the use began
        // with.
        if (!isSuccess || !use.IsStillThere)
        {
            OnFail();
            return;
        }

        var description = Describe(use);
        if (description.UseNotify.Length > 0)
            Battle?.BattleUiController.ShowHudNotify(description.UseNotify.ToLocalized(), BattleUiNotifyHudType.Success);
        use.Consume(World);
        OnSuccess(use);
    }
}
