using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Story;
using Murvel.Platform.Objects;

namespace Murvel.Client.Story;

/// <summary>Offers the line that the player lacks, at a level that asks for that.</summary>
public sealed class BattlepassDoubleDialogPresenter(GameManager manager, BattlepassModel battlepass) : IDialogPresenter
{
    private BattlepassDoubleDialog? _dialog;

    public bool CheckActive() => _dialog.Alive() && _dialog.IsShow;

    public bool CanShow() => battlepass.ShouldOfferLineUpgrade();

    public void Show()
    {
        _dialog = manager.DialogsManager.Get<BattlepassDoubleDialog>();
        if (_dialog?.TryShowUpgrade(battlepass, battlepass.Level) == false)
            manager.Stage.Log.Error(battlepass.FindLineUpgrade(battlepass.Level).Missing is null
                ? "BattlepassDoubleDialogPresenter: all offerable lines already purchased"
                : "BattlepassDoubleDialogPresenter: expected 2 offerable lines, got 1");
    }
}
