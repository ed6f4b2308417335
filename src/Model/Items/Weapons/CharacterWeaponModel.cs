using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Model.Items;

/// <summary>
/// Knows which weapon a character fights with: that of the running attack, else one forced on it, else the unbroken item in its
/// weapon cell, else its natural one.
/// </summary>
public sealed class CharacterWeaponModel(World world)
{
    private CharacterModel? _model;
    private IInventoryCell? _weaponCell;
    private WeaponDescription? _overrideWeapon;
    private WeaponDescription? _currentDefaultWeapon;

    /// <summary>The weapon may be another one now. When an item breaks, only <see cref="DurabilityChanged"/> tells.</summary>
    public event Action? Changed;

    public event DurabilityInventoryStackHandler? DurabilityChanged;

    public HardPointStatModel? Dexterity { get; private set; }
    public AttackSpeedModifierStatModel? AttackSpeedModifier { get; private set; }
    public WeaponDamageStatModel DamageModifier { get; } = new();
    public WeaponComboModel Combo { get; } = new();
    public AoeWeaponAttackState AoeWeaponAttackState { get; } = new();
    public AttackDescription? CurrentAttack { get; private set; }

    public WeaponDescription? DefaultWeaponDescription => _model?.AvatarDescription.DefaultWeapon;

    /// <summary>Null only for a character without a natural weapon.</summary>
    public WeaponDescription Description =>
        ForcedWeapon ?? Stack?.GetDescription().WeaponDescription ?? _currentDefaultWeapon
        ?? throw new InvalidOperationException("The weapon model has no character yet.");

    /// <summary>The item whose stats count: none while it is broken or another weapon is in use.</summary>
    public IInventoryStack? Stack => ForcedWeapon is null && !IsBroken ? _weaponCell?.Stack : null;

    public bool IsBroken => _weaponCell?.CheckStackBroken() ?? false;

    public int Damage => (Description?.Damage ?? 0) + WholeStat("damage");

    public float AttackRange => Description is { } weapon
        ? (_model?.GetAttackRangeModifier(weapon.IsRanged) ?? 1) * (weapon.AttackRange + WholeStat("attack_range"))
        : 0;

    private WeaponDescription? ForcedWeapon => CurrentAttack?.Weapon ?? _overrideWeapon;

    public void Setup(HardPointStatModel dexterity, AttackSpeedModifierStatModel attackSpeedModifier)
    {
        Dexterity = dexterity;
        AttackSpeedModifier = attackSpeedModifier;
    }

    public void OnInitCharacter(CharacterModel characterModel)
    {
        _model = characterModel;
        _currentDefaultWeapon = DefaultWeaponDescription;
        SetupCell();
    }

    /// <summary>Binds the owner's weapon cell, once it has one.</summary>
    public void SetupCell()
    {
        if (_weaponCell is not null || _model?.EquipCells.WeaponCell is not { } cell)
            return;

        _weaponCell = cell;
        cell.StackAdded += OnStackAdded;
        cell.StackRemoved += OnStackRemoved;
        if (cell.Stack is { } stack)
            OnStackAdded(cell, stack);
    }

    public void SetAttackDescription(AttackDescription? attackDescription) => CurrentAttack = attackDescription;

    public bool IsFastAttack(AttackDescription? attackDescription) =>
        attackDescription is not null && _model is not null && _model.AvatarDescription.FastAttacks.Attacks.Contains(attackDescription);

    /// <summary>Forces a weapon on the character; null ends that.</summary>
    public void Override(WeaponDescription? weapon)
    {
        _overrideWeapon = weapon;
        OnWeaponChanged();
    }

    public void SwitchDefault(string weaponId)
    {
        _currentDefaultWeapon = world.References.Weapons[weaponId];
        OnWeaponChanged();
    }

    public void SelectRandomDefault() => _currentDefaultWeapon = GetRandomDefault();

    /// <summary>The weights are probabilities: what they leave of 1 keeps the present weapon.</summary>
    public WeaponDescription? GetRandomDefault()
    {
        if (_model?.AvatarDescription.DefaultWeapons is not { Count: > 0 } weapons)
            return _currentDefaultWeapon;

        float draw = world.Randoms.EngineRange(0f, 1f);
        float sum = 0;
        foreach (var (weapon, weight) in weapons)
        {
            sum += weight;
            if (draw <= sum)
                return weapon;
        }

        return _currentDefaultWeapon;
    }

    /// <summary>Of the item in the cell, even if it is broken.</summary>
    private int WholeStat(string statId) => ForcedWeapon is null ? (int)(_weaponCell?.Stack?.GetStat(statId) ?? 0) : 0;

    private void OnStackAdded(IInventoryCell cell, IInventoryStack stack)
    {
        if (stack is DurabilityInventoryStack worn)
            worn.DurabilityChanged += OnStackDurabilityChanged;
        if (Description?.Element is { } element)
            _model?.Stats.ElementEffectiveness.SetModifierFromWeapon(element.EffectiveAttackMod);
        OnWeaponChanged();
    }

    private void OnStackRemoved(IInventoryCell cell, IInventoryStack stack)
    {
        if (stack is DurabilityInventoryStack worn)
            worn.DurabilityChanged -= OnStackDurabilityChanged;
        _model?.Stats.ElementEffectiveness.ResetModifierFromWeapon();
        OnWeaponChanged();
    }

    private void OnStackDurabilityChanged(DurabilityInventoryStack stack, int oldDurability, int newDurability) =>
        DurabilityChanged?.Invoke(stack, oldDurability, newDurability);

    private void OnWeaponChanged()
    {
        Combo.Reset();
        Changed?.Invoke();
    }
}
