/*
 * Shows the player's final place and the rewards that LadderRewardSummary adds up, and calls back
 * when it closes. Show with a model fills the parts and then opens the dialog through the Show
 * without arguments. The cells are made in OnInit, which therefore has to run first.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The place in which the player ended a season, and what it paid.</summary>
[TypeKey<DialogController>("ladder_get_reward")]
public sealed class LadderGetRewardDialog : ModalDialogController
{
    [Authored] private RewardItemController _itemPrefab;
    [Authored] private SceneObject _itemRoot;
    [Authored] private Image _placeImage;
    [Authored] private SceneObject _placeRoot;
    [Authored] private Text _placeText;
    [Authored] private Text _headerLabel;
    [Authored] private Text _titleLabel;
    [Authored] private Image _characterImage;

    private InstantiableUiList<RewardItemController> _cells = null!;
    private Action? _onHideCallback;

    public void Show(LadderModel model, Action? onHide)
    {
        var (view, place) = (model.ViewDescription.GetRewardDialog, model.PlayerRecord.Position);
        _onHideCallback = onHide;
        _headerLabel.Term = view.HeaderTerm;
        _titleLabel.SetLocalizedText(view.TitleTerm.ToLocalized(place));
        _characterImage.ShowSprite(view.CharacterSprite);
        _placeImage.ShowSprite(model.DivisionViewDescription?.GetOrCreatePlaceDescription(place).Sprite);
        // Has to follow ShowSprite: the place is written as text only if that call left the image
        // disabled.
        _placeRoot.SetActive(!_placeImage.Enabled);
        _placeText.Value = LadderRecordView.GetPositionString(place);

        var reward = model.CompleteReward;
        // A missing reward counts as 0 gold and no results, which gives an empty list.
        var entries = LadderRewardSummary.Of(reward?.GoldAmount ?? 0, reward?.RewardResults ?? [], _manager.RunningWorld);
        _cells.Fill(entries, static (cell, content) => cell.Apply(content));
        Show();
    }

    protected override void OnInit() => _cells = new(_itemPrefab, _itemRoot, _manager);

    protected override void OnShow()
    {
    }

    /// <summary>
    /// The field is emptied before the call, so a callback runs once at most, and one that opens
    /// this dialog again can store its own callback without losing it.
    /// </summary>
    protected override void OnHide() => Interlocked.Exchange(ref _onHideCallback, null)?.Invoke();
}
