using Murvel.Client.Places;
using Murvel.Model.Story;
using Murvel.Platform.Objects;

namespace Murvel.Client.Story;

/// <summary>Offers the line that the player lacks, at a level that asks for that.</summary>
public sealed class BattlepassDoubleDialogPresenter(BattleController battle, BattlepassModel battlepass) : IDialogPresenter
{
    private readonly int _level = battlepass.Level;

    private BattlepassDoubleDialog? _dialog;

    public bool CheckActive() => _dialog.Alive() && _dialog.IsShow;

    /// <summary>Of several that wait, only the last one is shown.</summary>
    public bool CanShow() =>
        !battle.BattleDialogsPresenter.ContainsPresenter<BattlepassDoubleDialogPresenter>() && battlepass.ShouldOfferLineUpgrade();

    public void Show()
    {
        _dialog = battle.Manager.DialogsManager.Get<BattlepassDoubleDialog>();
        if (_dialog?.TryShowUpgrade(battlepass, _level) == false)
            battle.Stage.Log.Error(battlepass.FindLineUpgrade(_level).Missing is null
                ? "BattlepassDoubleDialogPresenter: all offerable lines already purchased"
                : "BattlepassDoubleDialogPresenter: expected 2 offerable lines, got 1");
    }
}
