/*
 * Opens the equipment dialog from a button that is wanted in every state, and ties the life of the
 * backpack counter to its own through Init and Dispose.
 */
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Opens the player's equipment and backpack.</summary>
public sealed class StatsHudButtonController : HudButtonController
{
    [Authored] private BackpackCellsCounter _backpackCellsCounter;

    protected override void Subscribe() => _backpackCellsCounter.Init(Manager);

    protected override void OnDispose() => _backpackCellsCounter.Dispose();

    protected override void UpdateState() => SetWanted(true);

    protected override DialogContext CreateDialogContext() => new StatsDialogContext("stats");
}
