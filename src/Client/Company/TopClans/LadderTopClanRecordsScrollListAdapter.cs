/*
 * Lists the ranked clans and keeps the player's own clan in view. SetModel fills both sticky
 * copies, rebuilds the rows, then scrolls to and selects the own one. After that, each late update
 * asks FindOverhang on which side the own row lies and shows the matching copy.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>The ranking of clans. A copy of the own clan's row sticks to the edge behind which the real one lies.</summary>
public sealed class LadderTopClanRecordsScrollListAdapter : ViewList<LadderTopClanRecordView>
{
    [Authored] private LadderTopClanRecordView _topStickyView;
    [Authored] private LadderTopClanRecordView _downStickyView;

    private LadderTopClansModel? _model;
    /// <summary>
    /// Index of the own clan's row in the model, or -1 when the clan is not among the records.
    /// </summary>
    private int _playerIndex = -1;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _topStickyView.Init(manager);
        _downStickyView.Init(manager);
    }

    public void SetModel(LadderTopClansModel model)
    {
        _model = model;
        var own = model.Records.FirstOrDefault(record => LadderTopClanRecordView.IsOwn(Manager, record));
        _playerIndex = own is null ? -1 : model.GetIndexOfRecord(own);
        if (own is not null)
        {
            _topStickyView.SetData(own);
            _downStickyView.SetData(own);
        }

        Stage.Ui.RebuildAll();
        // Rows read _model by index, so it has to be set before they are reset.
        ResetItems(model.Records.Count);
        // Without an own row, -1 becomes 0 and the list goes to its first row.
        ScrollTo(Math.Max(0, _playerIndex), 0.5f, 0.5f);
        Stage.Ui.Select(HolderOf(Math.Max(0, _playerIndex))?.Root.Owner);
        SetStickyViews();
    }

    protected override ItemViewsHolder<LadderTopClanRecordView> CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        // Reads ItemIndex when the event fires, not when the holder is made, so a holder that has
        // since moved to another row still brings the right one into view.
        holder.Item.OnSelected += () => BringToViewCurrentGamepadSelection(holder.ItemIndex);
        return holder;
    }

    protected override void UpdateViewsHolder(ItemViewsHolder<LadderTopClanRecordView> holder) =>
        holder.Item.SetData(_model!.Records[holder.ItemIndex]);

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        SetStickyViews();
    }

    private void SetStickyViews()
    {
        var (isAbove, isBelow) = FindOverhang(_playerIndex);
        _topStickyView.Owner.SetActive(isAbove);
        _downStickyView.Owner.SetActive(isBelow);
    }
}
