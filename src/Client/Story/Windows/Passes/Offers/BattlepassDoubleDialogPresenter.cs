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
        var (world, level) = (manager.RunningWorld, battlepass.Levels.GetLevel(battlepass.Level));
        var (lines, tier) = (world.References.BattlepassLines, level.GetBattlepassStoryTier());
        _dialog = manager.DialogsManager.Get<BattlepassDoubleDialog>();
        _dialog?.Show(
            battlepass, BattlepassLevelRewardLineParameters.ForSale(battlepass, lines[BattlepassLineDescription.Elite], tier, world),
            new(lines[BattlepassLineDescription.Premium], tier, null));
    }
}
