/*
 * Fills a scroll list with one row per line of a ladder and keeps two copies of the player's row
 * for its edges. SetModel turns the model into lines, finds the player's, binds both copies and
 * then resets the list, which reads sizes and row data back from the same lines by index. Each
 * late update asks on which side the real row lies and switches the copies. Init has to run before
 * SetModel, and OnHide empties the list.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>A ranking. A copy of the player's row sticks to the edge behind which the real one lies.</summary>
public sealed class LadderRecordsScrollListAdapter : ViewList<LadderRecordView>
{
    [Authored] private LadderRecordView _topPlayerView;
    [Authored] private LadderRecordView _downPlayerView;
    [Authored] private float _markerSize = 40;

    private List<LadderRecordScrollModel> _scrollModels = [];
    private LadderModel? _model;
    private int _playerIndex = -1;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _topPlayerView.Init(manager);
        _downPlayerView.Init(manager);
    }

    public void SetModel(LadderModel model)
    {
        (_model, _scrollModels) = (model, LadderRecordScrollModel.ListOf(model));
        _playerIndex = _scrollModels.FindIndex(static line => line.IsPlayer);
        if (_playerIndex >= 0)
        {
            _topPlayerView.SetData(_scrollModels[_playerIndex], model);
            _downPlayerView.SetData(_scrollModels[_playerIndex], model);
        }

        Stage.Ui.RebuildAll();
        ResetItems(_scrollModels.Count);
        TrySelectPlayerItemOrFirstRecord();
        SetStickyViews();
    }

    public int GetPlayerIdxOrFirstRecord() => Math.Max(0, _playerIndex);

    public void TrySelectPlayerItemOrFirstRecord()
    {
        var index = GetPlayerIdxOrFirstRecord();
        ScrollTo(index, 0.5f, 0.5f);
        HolderOf(index)?.Item.Select();
    }

    public void OnHide()
    {
        (_model, _scrollModels, _playerIndex) = (null, [], -1);
        ResetItems(0);
    }

    protected override ItemViewsHolder<LadderRecordView> CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        // The index is read when the row is selected, not here, so a holder that was given another
        // line in the meantime scrolls to the one it shows now.
        holder.Item.OnSelected += () => BringToViewCurrentGamepadSelection(holder.ItemIndex);
        return holder;
    }

    protected override void CollectItemsSizes(ItemSizes sizes)
    {
        // Lines without a record are markers and take _markerSize, 40 unless authored otherwise;
        // the rest share ItemSize.
        for (var i = 0; i < _scrollModels.Count; i++)
            sizes[i] = _scrollModels[i].RecordModel is null ? _markerSize : ItemSize;
    }

    protected override void UpdateViewsHolder(ItemViewsHolder<LadderRecordView> holder) =>
        holder.Item.SetData(_scrollModels[holder.ItemIndex], _model!);

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        SetStickyViews();
    }

    private void SetStickyViews()
    {
        var (isAbove, isBelow) = FindOverhang(_playerIndex);
        _topPlayerView.Owner.SetActive(isAbove);
        _downPlayerView.Owner.SetActive(isBelow);
    }
}
