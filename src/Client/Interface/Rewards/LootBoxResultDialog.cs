/*
 * Presents the rewards that came out of an opened box. Show turns them into lines for the shared
 * content view and then opens the window, which has nothing left to do in OnShow.
 */
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>What was in a box.</summary>
[TypeKey<DialogController>("lootbox_result")]
public sealed class LootBoxResultDialog : ModalDialogController
{
    [Authored] private LootBoxContentView _contentView;

    public void Show(IEnumerable<IReward> rewards)
    {
        // One reward can yield several lines, so they are flattened into a single grid.
        _contentView.Show(rewards.SelectMany(reward => RewardInfo.Create(reward, _manager.RunningWorld).GetInfo()));
        Show();
    }

    public override void SelectDefaultControl() => Stage.Ui.Select(_contentView.GetAnyItem()?.Owner);

    protected override void OnInit() => _contentView.Init(_manager);

    protected override void OnDispose() => _contentView.Dispose();

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}
