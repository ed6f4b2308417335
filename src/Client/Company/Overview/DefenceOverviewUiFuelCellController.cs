/*
 * Shows the fuel of one defence slot: its icon, the amount and the time left. Both numbers depend
 * on the current time, so a routine works them out every second, and changes of fuel or defender
 * refresh them in between. Show starts all this and doesn't end an earlier run, so Hide has to
 * come before another slot is shown.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>What a defender lives on, and how long they stay with it.</summary>
public sealed class DefenceOverviewUiFuelCellController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private Text _countLabel;
    [Authored] private Text _timer;
    [Authored] private SceneObject _timerRoot;
    [Authored] private SceneObject _noFuelRoot;

    private GameManager _manager = null!;
    private DefenceSlot? _defenceSlot;
    private Routine? _refreshing;

    public void Init(GameManager manager) => _manager = manager;

    public void Show(DefenceSlot slot)
    {
        _defenceSlot = slot;
        ListenWhileShown(slot.Fuel, nameof(slot.Fuel.OnChanged), (bool _) => UpdateAmounts());
        ListenWhileShown(slot, nameof(slot.OnCharacterChanged), UpdateAmounts);
        _refreshing = Run(RefreshEverySecond());
    }

    public void Hide()
    {
        EndListeningWhileShown();
        // There is no routine before the first Show, and Hide may be called even then.
        _refreshing?.Stop();
        (_refreshing, _defenceSlot) = (null, null);
    }

    public ITooltipModel? GetTooltipModel() =>
        _defenceSlot is { Fuel.StackId: { Length: > 0 } id } ? TooltipModel.BuildFromId(id, _manager.RunningWorld) : null;

    private IEnumerator RefreshEverySecond()
    {
        // The loop has no end of its own; it runs until Hide stops the routine.
        while (true)
        {
            UpdateAmounts();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>At first a defender needs no food: then the time runs without any.</summary>
    private void UpdateAmounts()
    {
        // After Hide there is no slot, and nothing is drawn.
        if (_defenceSlot is not { Fuel: { } fuel } slot)
            return;

        var (amount, left) = (fuel.GetFuelAmount(_manager.TsNow.Now), fuel.GetRemainingTime(_manager.TsNow.Now));
        _icon.SetSprite(amount > 0 ? _manager.RunningWorld.References.InventoryStacks.GetValueOrDefault(fuel.StackId ?? "")?.Sprite : null);
        // Rounded up, so that 0.2 still reads 1 and 2.1 reads 3; the label is blank only when
        // nothing is left.
        _countLabel.Value = amount > 0 ? ((int)MathF.Ceiling(amount)).ToStringLookup() : "";
        // An empty post without fuel isn't marked: the sign is for a defender who has none.
        _noFuelRoot.SetActive(amount <= 0 && slot.HasCharacter);
        _timerRoot.SetActive(left > 0);
        if (left > 0)
            _timer.Value = TextHelper.ParsTime(left, isShort: false);
    }
}
