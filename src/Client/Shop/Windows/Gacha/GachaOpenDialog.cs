/*
 * Runs the reveal of rewards in three steps: waiting for the open button, revealing, and taking. A
 * loot box is previewed until Open awards its drops and turns them into a context; from then on
 * both sources share Reveal. Reveal arranges the rewards, spins the strip or shakes the pack, and
 * opens it, while Skip stops the routines and goes straight to the end. Reset clears the previous
 * run on each show and hide.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>
/// Reveals what a pack, a loot box or an egg gave: the pack bursts and the rewards appear, after a strip has spun where the pack wants one. They were granted before,
/// except those of a loot box that is opened here.
/// </summary>
[TypeKey<DialogController>("gacha_open")]
public sealed class GachaOpenDialog : ModalDialogController
{
    /// <summary>The id of the pack view for eggs.</summary>
    public const string EggPackId = "egg";

    /// <summary>In seconds. Whoever presses the key once more that has opened it would never see who hatches.</summary>
    private const float SkipSelectionDelay = 1;

    [Authored] private SceneObject _chestRoot;
    [Authored] private GachaPackView _defaultPack;
    [Authored] private List<GachaPackEntry> _packs = [];
    [Authored] private Text _header;
    [Authored] private GachaStrip _previewScroll;
    [Authored] private SceneObject _slotSelection;
    [Authored] private SceneObject _oneOfThese;
    [Authored] private SceneObject _openPanel;
    [Authored] private Button _openButton;
    [Authored] private Button _openAllButton;
    [Authored] private Text _openAllText;
    [Authored] private Button _skipButton;
    [Authored] private SceneObject _takePanel;
    [Authored] private Text _completeDescription;
    [Authored] private SceneObject _closeButton;

    // All in seconds.
    [Authored] private float _spinDuration = 2;
    [Authored] private float _voltageDelay = 0.2f;
    [Authored] private float _openDelay = 1;
    [Authored] private float _revealDelay = 0.15f;

    /// <summary>
    /// At most one of this and _lootbox is set: showing sets one and clears the other, opening a
    /// box swaps the box for a context, and hiding clears both.
    /// </summary>
    private GachaOpenContext? _context;
    private Lootbox? _lootbox;
    private GachaPackView? _pack;
    private List<GachaOpenRewardItem> _previewItems = [];
    private List<GachaOpenRewardItem> _rewards = [];
    private GachaOpenRewardItem? _spinTarget;
    /// <summary>
    /// Lets the pack open once between resets, whether Reveal or Skip gets there first.
    /// </summary>
    private bool _rewardsShown;

    private enum Step
    {
        Waiting,
        Revealing,
        Taking,
    }

    private int Level => _manager.RunningPlayer.BattlepassLevel;

    public void Show(GachaOpenContext context) => ShowOrRefresh(context, null);

    public void Show(Lootbox lootbox) => ShowOrRefresh(null, lootbox);

    /// <summary>
    /// Takes the first usable button in this order. The skip button is passed over while
    /// SelectSkipLater has its navigation switched off.
    /// </summary>
    public override void SelectDefaultControl() =>
        Array.Find([_openButton, _skipButton, _confirmButton], static button => button is { IsRunning: true, Navigation: NavigationMode.Automatic })?.Select();

    protected override void OnInit()
    {
        _previewScroll.Init(_manager);
        Listen(_openButton, nameof(Button.Clicked), () => Open(1));
        // The number is asked for at the click. Without a box it is 0, which doesn't matter,
        // because Open uses the count only for boxes.
        Listen(_openAllButton, nameof(Button.Clicked), () => Open(_lootbox?.CanTakeCount() ?? 0));
        Listen(_skipButton, nameof(Button.Clicked), Skip);
    }

    protected override void OnDispose() => _previewScroll.Dispose();

    protected override void OnShow()
    {
        // ShowOrRefresh calls this on an open dialog too, so the old pack and its routines must be
        // gone before new ones are made.
        Reset();
        if (_lootbox is not null)
            ShowPreview(_lootbox);
        else if (_context is not null)
            ShowContext(_context);
    }

    protected override void OnHide()
    {
        // Collected before Reset empties the rewards, and announced only after this dialog's state
        // is cleared.
        var learned = _rewards.Select(static reward => reward.LootboxItem?.Recipe).OfType<RecipeDescription>().ToList();
        Reset();
        (_context, _lootbox) = (null, null);
        learned.ForEach(recipe => _manager.RunningPlayer.ContextOffersSystem.CallOnHideRecipeUpdateDialog(recipe.Id));
    }

    private void ShowOrRefresh(GachaOpenContext? context, Lootbox? lootbox)
    {
        (_context, _lootbox) = (context, lootbox);
        if (IsShow)
            OnShow();
        else
            Show();
    }

    private void Reset()
    {
        StopAll();
        // A spin that StopAll has cut off never reaches its own StopLoopSound, so the sound is
        // ended here.
        HideStrip();
        _pack?.Dispose();
        _pack?.Owner.DestroyNow();
        (_pack, _previewItems, _rewards, _spinTarget, _rewardsShown) = (null, [], [], null, false);
    }

    private GachaPackView CreatePack(string id)
    {
        // An unknown id, or an entry without a view, falls back to the default pack. A copy is
        // used because Reset destroys it, while the authored view is needed for the next showing.
        _pack = (_packs.Find(entry => entry.Id == id)?.View ?? _defaultPack).Copy(_chestRoot);
        _pack.Owner.SetActive(true);
        _pack.Init(_manager);
        return _pack;
    }

    private void ShowPreview(Lootbox lootbox)
    {
        var item = lootbox.GetStackDescription();
        _header.SetTerm(item?.GetName(Level));
        CreatePack(lootbox.Description.OpenPackId).SetPicture(item?.Sprite);
        _previewItems = lootbox.GetPreviewItems().ConvertAll(static drop => GachaOpenRewardItem.SpawnLootboxItem(drop, drop.GetAmount()));
        WaitForOpen(_previewItems, lootbox.CanTakeCount());
    }

    private void ShowContext(GachaOpenContext context)
    {
        _header.SetTerm(context.HeaderTerm);
        CreatePack(context.PackId).PrepareForRewards(context);
        var hatched = context.Rewards.Find(static reward => reward.Pet is not null)?.Skin;
        var codex = _manager.RunningPlayer.Codex.Pets;
        // The hatched species takes its flag from the context, since the pet was granted earlier
        // and the codex may know it by now. The other species are looked up in the codex.
        _previewItems = context.EggPresets.ConvertAll(preset => GachaOpenRewardItem.SpawnEggPreset(
            preset, preset.PetSkin == hatched ? context.RewardWasExplored : codex.GetPetModel(preset.PetSkin).CheckExplored()));
        if (context.AwaitOpenClick)
            WaitForOpen(context.SpinPool, 1);
        else
            Run(Reveal(context));
    }

    private void WaitForOpen(List<GachaOpenRewardItem> possible, int boxes)
    {
        _previewScroll.Owner.SetActive(possible.Count > 0);
        // The strip rests on the last of the rarest items; an empty list gives -1, and the strip
        // is hidden.
        _previewScroll.Show(possible, GachaArrangement.FindRarest(possible, Level));
        _openAllButton.Owner.SetActive(boxes > 1);
        _openAllText.SetLocalizedText("ui_loot_box_open_button_all".ToLocalized(boxes));
        SetStep(Step.Waiting);
    }

    private void Open(int count)
    {
        if (_lootbox is { } lootbox)
            OpenLootbox(lootbox, count);
        // OpenLootbox sets the context when drops were awarded, so the reveal starts in the same
        // click. With a full inventory or no drops it is still null, and the dialog goes on
        // waiting.
        if (_context is not null)
            Run(Reveal(_context));
    }

    private void OpenLootbox(Lootbox lootbox, int count)
    {
        if (lootbox.CanTakeCount() < 1)
            _manager.UiManager.NotifyManager.ShowBad("ui_notify_inventory_is_full".ToLocalized(), _openButton.Transform.Position);
        else if (lootbox.Award(count) is [_, ..] drops)
            (_context, _lootbox) = (new() { Rewards = GachaOpenRewardItem.BuildFromLootboxRewards(drops) }, null);
    }

    private IEnumerator Reveal(GachaOpenContext context)
    {
        // The rarest goes to the middle: five rewards ranked 1 to 5 fill places 2, 3, 1, 4, 0 and
        // so stand as 5, 3, 1, 2, 4.
        _rewards = GachaArrangement.ArrangeByRarity(context.Rewards, Level);
        // The first reward that matches something in the pool is the target, otherwise the middle
        // one, which is the rarest; null if there are no rewards.
        _spinTarget = GachaArrangement.ChooseSpinTarget(_rewards, context.SpinPool);
        Run(SelectSkipLater());
        SetStep(Step.Revealing);
        if (_pack!.ShowsRewardSlots)
        {
            // Spin is stepped inside this routine, so the rewards can't appear before it has
            // finished.
            for (var spin = Spin(context, _pack); spin.MoveNext();)
                yield return spin.Current;
        }
        else
        {
            HideStrip();
            _pack.Shake();
            yield return Wait.RealSeconds(_voltageDelay);
        }

        ShowRewards(atOnce: false);
        // With the authored defaults this is 1 + 0.15 = 1.15 seconds before the take panel
        // appears.
        yield return Wait.RealSeconds(_openDelay + _revealDelay);
        SetStep(Step.Taking);
    }

    private IEnumerator SelectSkipLater()
    {
        _skipButton.Navigation = NavigationMode.None;
        yield return Wait.RealSeconds(SkipSelectionDelay);
        _skipButton.Navigation = NavigationMode.Automatic;
        SelectDefaultControl();
    }

    private IEnumerator Spin(GachaOpenContext context, GachaPackView pack)
    {
        _previewScroll.Owner.SetActive(true);
        // Prefers the previews of the box or egg, then the pool, and as a last resort the rewards
        // themselves.
        _previewScroll.Show(_previewItems.Count > 0 ? _previewItems : context.SpinPool.Count > 0 ? context.SpinPool : _rewards);
        _slotSelection.SetActive(true);
        yield return Wait.RealSeconds(pack.SpinStartDelay);

        pack.Shake();
        _manager.SoundManager.PlayLoopSound(UiSounds.GachaScroll, null, is3D: false);
        var duration = pack.SpinDurationOverride ?? _spinDuration;
        for (var spin = _previewScroll.SpinToItem(_spinTarget, duration, pack.SpinCurveOverride); spin.MoveNext();)
            yield return spin.Current;
        _manager.SoundManager.StopLoopSound(UiSounds.GachaScroll);
    }

    private void Skip()
    {
        // Reveal has to stop first, or it would carry on after the skip and set the steps itself.
        StopAll();
        ShowRewards(atOnce: true);
        // If the rewards were already out, ShowRewards did nothing, and this alone brings the
        // running opening animation to its end.
        _pack?.Finish();
        SetStep(Step.Taking);
    }

    private void ShowRewards(bool atOnce)
    {
        if (_rewardsShown || _pack is null)
            return;

        _rewardsShown = true;
        HideStrip();
        _pack.Open(_rewards, _spinTarget, atOnce);
        // Read after Open, because box and egg views derive the term from the rewards they have
        // just shown.
        _completeDescription.SetTerm(_pack.TakeDescriptionTerm);
    }

    private void HideStrip()
    {
        _manager.SoundManager.StopLoopSound(UiSounds.GachaScroll);
        _previewScroll.StopSpin();
        _previewScroll.Owner.SetActive(false);
        _slotSelection.SetActive(false);
    }

    private void SetStep(Step step)
    {
        // The header is visible only while an unopened loot box is held, so it goes away once the
        // box has become a context.
        _header.Owner.SetActive(_lootbox is not null);
        _oneOfThese.SetActive(step == Step.Waiting && _lootbox is not null && _previewItems.Count > 1);
        _openPanel.SetActive(step == Step.Waiting);
        _skipButton.Owner.SetActive(step == Step.Revealing);
        _takePanel.SetActive(step == Step.Taking);
        _closeButton.SetActive(step != Step.Revealing);
        // The panels have just changed, so the button selected before may no longer be active.
        SelectDefaultControl();
    }
}

/// <summary>A pack's view, by the id that the design data gives it.</summary>
[Authored]
public sealed class GachaPackEntry
{
    public string Id { get; set; } = "";

    public GachaPackView? View { get; set; }
}
