/*
 * Shows one stat and, when it changes, the difference for a moment with an animation and often a
 * sound. A public Show registers for the events that can alter the stat and picks the view that
 * computes it; the private Show then displays the first amount without announcing it. Events only
 * set a flag, and the late update computes the new amount and compares it with the one on display.
 * Switching the panel off drops the view, and it stays idle until the next Show.
 */
using System.Collections;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>One stat of a character, or of a post of the clan grounds. When it changes, it tells for a moment by how much.</summary>
public sealed class StatPanelController : ControllerBase, ITooltipInfoProvider, ISelectHandler
{
    private const string UpSound = "sounds_interface_character_stats_up";
    private const string DownSound = "sounds_interface_character_stats_down";

    /// <summary>Seconds.</summary>
    private const float ChangeShowTime = 1.5f;

    /// <summary>Seconds between two sounds.</summary>
    private const float SoundPause = 1;

    /// <summary>
    /// Set on the panel itself; the view uses it to choose what is computed.
    /// </summary>
    [Authored] private string _statName = "";
    [Authored] private bool _isPercent;
    [Authored] private Text _amountStat;
    [Authored] private Text _amountChangedText;
    [Authored] private UiAnimator _animator;

    private GameManager? _manager;
    private StatPanelView? _view;
    private Routine? _change;
    /// <summary>
    /// Compared with real time; each panel keeps its own.
    /// </summary>
    private double _nextSoundTime;
    /// <summary>
    /// The amount on display, and so the base for the next difference.
    /// </summary>
    private int _amount;
    private bool _isStale;

    /// <summary>Keys or a gamepad have come to it.</summary>
    public event Action? OnSelected;

    /// <summary>It follows the character until it is switched off.</summary>
    public void Show(GameManager manager, CharacterModel character)
    {
        // All these sources are followed whatever the stat is, since an amount can draw on several
        // of them. An event that leaves the amount alone costs a computation but announces
        // nothing.
        var stats = character.Stats;
        ListenWhileShown(character.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => MarkStale());
        ListenWhileShown(character.Weapon, nameof(CharacterWeaponModel.Changed), MarkStale);
        ListenWhileShown(character.Digestion, nameof(DigestionModel.OnFoodChanged), MarkStale);
        ListenWhileShown(manager.RunningPlayer.Pets.Pets, nameof(PetsModel.CurrentPetChanged), MarkStale);
        // The cast names the delegate type, which a lambda with untyped parameters doesn't have by
        // itself.
        ListenWhileShown(character.Weapon, nameof(CharacterWeaponModel.DurabilityChanged),
            (DurabilityInventoryStackHandler)((_, _, _) => MarkStale()));
        ListenWhileShown(stats.AttackSpeedModifier, nameof(stats.AttackSpeedModifier.AmountChanged), (double _, double _) => MarkStale());
        ListenWhileShown(character.Taming, nameof(TamingModel.OnChange), MarkStale);
        foreach (var stat in (HardPointStatModel[])[stats.Strength, stats.Stamina, stats.Dexterity, stats.Wisdom])
            ListenWhileShown(stat, nameof(stat.AmountChanged), MarkStale);
        foreach (var stat in (DynamicStatModel[])[stats.Armor, stats.Resistance])
            ListenWhileShown(stat, nameof(stat.AmountChanged), MarkStale);
        Show(manager, new CharacterStatPanelView(_statName, character, manager.RunningWorld));
    }

    /// <summary>It follows the post until it is switched off.</summary>
    public void Show(GameManager manager, DefenceSlot slot)
    {
        ListenWhileShown(slot, nameof(slot.OnCharacterChanged), MarkStale);
        ListenWhileShown(slot.EquipInventories, nameof(IInventories.InventoryChanged), (IInventories _) => MarkStale());
        Show(manager, new DefenceSlotStatPanelView(_statName, manager, slot));
    }

    /// <summary>
    /// Null while no character or post is shown.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _view?.BuildTooltip();

    public void OnSelect() => OnSelected?.Invoke();

    /// <summary>
    /// Without a view the late update returns early, so a flag that is still set does no harm; the
    /// next Show clears it.
    /// </summary>
    protected override void OnDisable() => _view = null;

    // Swapping gear changes a stat twice in one frame; that is shown as one change.
    protected override void OnLateUpdate()
    {
        if (!_isStale || _view is null)
            return;

        // Has to be taken before ShowAmount, which overwrites the field.
        var before = _amount;
        ShowAmount(_view);
        // ShowAmount has already renewed the text, so a change in the second amount alone appears,
        // but without a difference or a sound.
        if (_amount == before)
            return;
        // A stat shown as a pair changes silently. For the others, a change within a second of the
        // last sound is still shown, just not heard.
        if (Stage.Time.RealNow >= _nextSoundTime && _view.SecondAmount is null)
        {
            _manager?.SoundManager.PlaySound(_amount > before ? UpSound : DownSound);
            _nextSoundTime = Stage.Time.RealNow + SoundPause;
        }

        // The earlier routine would otherwise blank the new text too soon: started at 0 s it ends
        // at 1.5 s, though a change at 1 s should stay until 2.5 s.
        _change?.Stop();
        _change = Run(ShowChange(_amount - before));
    }

    /// <summary>
    /// Empties the text of the difference, where an interrupted change may have left something.
    /// </summary>
    private void Show(GameManager manager, StatPanelView view)
    {
        (_manager, _view, _amountChangedText.Value) = (manager, view, "");
        ShowAmount(view);
    }

    private void MarkStale() => _isStale = true;

    private void ShowAmount(StatPanelView view)
    {
        (_amount, _isStale) = (view.GetAmount(), false);
        // The pair comes first, so a 0 in it reads "0/10" and gets neither a dash nor a percent
        // sign. The dash is for a lone 0 in a view that asks for it; another 0 is written as a
        // number.
        _amountStat.Value = view.SecondAmount is { } whole ? $"{_amount}/{whole}"
            : _amount == 0 && view.DashIfNull ? "-"
            : WithUnit($"{_amount}");
    }

    private string WithUnit(string number) => _isPercent ? $"{number}%" : number;

    private IEnumerator ShowChange(int difference)
    {
        // The format writes the sign in both directions: 5 gives "+5" and -3 gives "-3". The
        // difference isn't 0 here, because the late update returns before that.
        _amountChangedText.Value = WithUnit($"{difference:+0;-0}");
        _amountChangedText.Color = difference > 0 ? ItemColors.Better : ItemColors.Worse;
        _animator.SetTrigger(difference > 0 ? "GainPoint" : "LosePoint");
        yield return Wait.Seconds(ChangeShowTime);
        _amountChangedText.Value = "";
    }
}
