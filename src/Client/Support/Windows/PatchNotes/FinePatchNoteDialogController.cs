using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>
/// Walks the player through the larger news of the builds since the last visit. The only way out is through the last page.
/// </summary>
[TypeKey<DialogController>("fine_patch_note")]
public sealed class FinePatchNoteDialogController : ModalDialogController
{
    [Authored] private Text _title;
    [Authored] private Image _titleIcon;
    [Authored] private RemoteImageController _image;
    [Authored] private Text _text;
    [Authored] private Button _moreInfoButton;
    [Authored] private Text _nextButtonLabel;
    [Authored] private SceneObject _itemsParent;
    [Authored] private CellItemView _itemPrefab;

    private readonly Queue<FinePatchNoteScreenDescription> _screens = [];
    private readonly List<CellItemView> _items = [];
    private FinePatchNoteScreenDescription? _currentScreen;
    private Action? _onConfirm;

    /// <param name="onConfirm">Called when the last page is left.</param>
    public void Show(IEnumerable<FinePatchNoteDescription> notes, Action onConfirm)
    {
        _onConfirm = onConfirm;
        foreach (var screen in notes.SelectMany(static note => note.Screens))
            _screens.Enqueue(screen);
        Show();
        OnConfirmButtonClick();
    }

    protected override void OnInit()
    {
        _image.Init(_manager);
        Listen(_moreInfoButton, nameof(Button.Clicked), () => _manager.WebShop?.OpenBrackmorHub("/updates"));
    }

    protected override void OnShow() => _moreInfoButton.Owner.SetActive(_manager.WebShop is { HasHub: true });

    protected override void OnHide()
    {
        _image.Hide();
        _screens.Clear();
        (_currentScreen, _onConfirm) = (null, null);
    }

    protected override void OnConfirmButtonClick()
    {
        if (_currentScreen is FinePatchNoteRewardScreenDescription left && _manager.World is { } world)
            Rewards(left.Rewards).ForEach(reward => reward.Award(world.Player, world));
        if (_screens.TryDequeue(out _currentScreen))
        {
            ShowScreen(_currentScreen);
            return;
        }

        _onConfirm?.Invoke();
        base.OnConfirmButtonClick();
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    private void ShowScreen(FinePatchNoteScreenDescription screen)
    {
        (_title.Term, _text.Term) = (screen.Title, screen.Text);
        _text.Owner.SetActive(screen.Text.Length > 0);
        _nextButtonLabel.Term = screen.ButtonText.Length > 0 ? screen.ButtonText : "ui_ok_button";
        _titleIcon.Owner.SetActive(screen.TitleIcon.Length > 0);
        _titleIcon.Sprite = Stage.Assets.GetSprite(screen.TitleIcon);
        _image.SetCdnImage(screen.Image);
        ShowItems((screen as FinePatchNoteCompensationScreenDescription)?.Rewards ?? []);
    }

    private void ShowItems(IEnumerable<string> rewardIds)
    {
        var entries = _manager.World is { } world
            ? Rewards(rewardIds).SelectMany(reward => RewardInfo.Create(reward, world).GetInfo()).GroupBy(static entry => entry.Id).ToList()
            : [];
        _itemsParent.SetActive(entries.Count > 0);
        _items.PreparePrefabsCountIfNeeded(entries.Count, _itemPrefab, _itemsParent);
        foreach (var (cell, same) in _items.Zip(entries))
        {
            cell.Init(_manager, same.First().SpriteId);
            cell.RewardInfo = same.First();
            cell.SetAmount(same.Sum(static entry => entry.Amount));
        }
    }

    private List<IReward> Rewards(IEnumerable<string> ids)
    {
        var rewards = new List<IReward>();
        foreach (var id in ids)
        {
            if (_manager.References?.Rewards.GetValueOrDefault(id) is { } record)
                rewards.Add(record.Reward);
            else
                Stage.Log.Error($"FinePatchNoteCompensationScreen: bad rewardId:'{id}'");
        }

        return rewards;
    }
}
