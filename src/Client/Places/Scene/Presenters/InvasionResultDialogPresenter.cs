/*
 * Shows the result of a raid once the delay has passed and no other dialog is open, and keeps the
 * quest book widget hidden until that window closes. Show sets the due time and ticks at once, so
 * without a delay the window can open within the same call.
 */
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Tells how a raid has ended.</summary>
/// <param name="battle">The scene.</param>
/// <param name="showDelay">Seconds before the window opens.</param>
public sealed class InvasionResultDialogPresenter(BattleController battle, int showDelay = 0) : IDialogPresenter, ITickableDialogPresenter
{
    private InvasionCompleteDialog? _dialog;
    private double? _showTs;

    public bool CanShow() => battle.Player.Invasion.IsInvasionResults;

    /// <summary>
    /// A pending due time counts as active, so that ticks go on until the window opens.
    /// </summary>
    public bool CheckActive() => _showTs is not null || (_dialog.Alive() && _dialog.IsShow);

    public void Show()
    {
        _showTs = battle.World.TsNow.Now + showDelay;
        Tick();
    }

    public void Tick()
    {
        if (_showTs is not { } due || battle.World.TsNow.Now < due || battle.HasDialogs())
            return;

        // Cleared before the dialog is fetched, so a null dialog ends the presenter instead of
        // leaving it active.
        _showTs = null;
        _dialog = battle.Manager.DialogsManager.Get<InvasionCompleteDialog>();
        if (_dialog is null)
            return;
        _dialog.Show();
        HideTasks(true);
        _dialog.OnClose += OnClose;
    }

    private void OnClose()
    {
        _dialog!.OnClose -= OnClose;
        HideTasks(false);
    }

    private void HideTasks(bool hide)
    {
        battle.BattleUiController.Container.MainUiController.Container.QuestBookHudWidget.SetHiddenByInvasion(hide);
        battle.BattleUiController.UpdateUiVisibility();
    }
}
