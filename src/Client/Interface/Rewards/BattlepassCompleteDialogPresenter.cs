using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Story;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Tells what a pass has paid out at the end of its season.</summary>
public sealed class BattlepassCompleteDialogPresenter(GameManager manager, List<BattlepassReward> rewards) : IDialogPresenter
{
    private CompleteDialog? _dialog;

    public bool CheckActive() => _dialog.Alive() && _dialog.IsShow;

    public bool CanShow() => rewards.Count > 0;

    public void Show()
    {
        _dialog = manager.DialogsManager.Get<CompleteDialog>();
        _dialog?.Show(rewards);
    }
}
