/*
 * Shows one health change as a number, a word or both, and gives itself back after its lifetime.
 * HpHudBudget.TryShow takes an instance from the object cache and calls Show, which fills it,
 * places it and starts the animations. While _budget is set, the instance takes up one place in
 * that budget; Deactivate frees the place. Instances are reused, so Show has to set again whatever
 * an earlier change may have left.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>What happened to a character's health.</summary>
/// <param name="Amount">Points lost or gained; 0 for a hit without damage.</param>
/// <param name="DefenceElement">The character's own element.</param>
public readonly record struct HpHudParams(
    int Amount, bool IsCritical, bool IsHeal, bool IsDodge, bool IsReflect, bool IsEffective, ElementDescription? DefenceElement);

/// <summary>A number or word that pops up over a character, and returns to the object cache by itself.</summary>
public sealed class UiHpHudController : PoolItemController
{
    /// <summary>Seconds.</summary>
    private const double Lifetime = 2;

    [Authored] private Text _amount;
    [Authored] private Text _text;
    [Authored] private UiAnimator _animator;

    /// <summary>The shield of the character's element.</summary>
    [Authored] private Image _icon;

    /// <summary>What becomes of the shield when the hit was effective.</summary>
    [Authored] private Image _iconBroken;
    [Authored] private float _yPositionOffset;
    [Authored] private float _yPositionOffsetCritical;
    [Authored] private float _positionSpread;
    [Authored] private float _positionSpreadCritical;
    [Authored] private Color _heal;
    [Authored] private Color _damage;
    [Authored] private Color _critDamage;
    [Authored] private Color _default;

    private HpHudBudget? _budget;
    /// <summary>
    /// Where the animated object stood before its first animation; read once and kept for later
    /// shows.
    /// </summary>
    private Vector2? _start;
    private double _showTs;

    private readonly record struct HpHudSettings(Color Color, string Term, string AnimTrigger);

    public void Show(GameManager manager, in HpHudParams change, HpHudBudget budget)
    {
        InnerInit(manager);
        (_budget, _showTs) = (budget, manager.TsNow.Now);
        // Only counts. The limit is tested in HpHudBudget.TryShow before the call, and Deactivate
        // takes the place back.
        budget.CurrentItems++;
        var offset = change.IsCritical ? _yPositionOffsetCritical : _yPositionOffset;
        var spread = change.IsCritical ? _positionSpreadCritical : _positionSpread;
        Transform.LocalPosition = new Vector3(Jitter(spread), offset + Jitter(spread), 0);

        var settings = GetSettings(change);
        // A change of 0 has no number, only the word that GetSettings finds for it.
        _amount.Owner.SetActive(change.Amount > 0);
        _amount.ShowNumber(change.Amount);
        _text.Owner.SetActive(settings.Term.Length > 0);
        _text.SetLocalizedText(settings.Term.ToLocalized());
        _amount.Color = _text.Color = settings.Color;
        _icon.ShowSprite(change.DefenceElement?.View.ResistIcon);
        _iconBroken.ShowSprite(change.DefenceElement?.View.ResistBrokenIcon);

        // Each way of rising begins at the same place, wherever the last one has ended.
        var place = (Rect)_animator.Transform;
        place.AnchoredPosition = _start ??= place.AnchoredPosition;
        _animator.Stop();
        _animator.SetTrigger(settings.AnimTrigger);
        // Set beside the trigger of the text: IsEffective alone decides about the shield, even
        // when the text is that of a critical hit.
        _animator.SetTrigger(change.IsEffective ? "ShieldBreaks" : "ShieldHolds");
    }

    public override void Prepare() => Deactivate();

    protected override void OnDisable() => Deactivate();

    protected override void OnUpdate()
    {
        // Without a budget nothing is being shown, so the instance goes back at the next update
        // instead of waiting for its time.
        if (Manager is not null && (_budget is null || Manager.TsNow.Now - _showTs > Lifetime))
            Dispose();
    }

    /// <summary>
    /// Evenly spread from -spread up to spread: with a spread of 10, a random 0.75 gives 5 and 0.25
    /// gives -5.
    /// </summary>
    private static float Jitter(float spread) => (2 * Random.Shared.NextSingle() - 1) * spread;

    /// <summary>
    /// The first match wins, so the order is the priority. A critical heal looks like a critical
    /// hit, a dodge with 0 points is a dodge and not immunity, and an effective hit that takes 0
    /// points still reads as immune. An ordinary hit or heal has no word, just its number.
    /// </summary>
    private HpHudSettings GetSettings(in HpHudParams change) => change switch
    {
        { IsCritical: true } => new(_critDamage, "ui_damage_critical", "Crit"),
        { IsHeal: true } => new(_heal, "", "Heal"),
        { IsDodge: true } => new(_damage, "ui_pet_dodge_perk_success", "Medium"),
        { IsReflect: true } => new(_default, "ui_damage_reflection", "Reflect"),
        { Amount: 0 } => new(_default, "ui_damage_immune", "Immune"),
        { IsEffective: true } => new(_critDamage, "ui_damage_element_effective", "Effective"),
        _ => new(_damage, "", "Medium"),
    };

    /// <summary>
    /// Can run more than once for one show, from Prepare and from OnDisable. The first call clears
    /// _budget, so the place is given back only once.
    /// </summary>
    private void Deactivate()
    {
        if (_budget is not null)
            _budget.CurrentItems--;
        _budget = null;
    }
}
