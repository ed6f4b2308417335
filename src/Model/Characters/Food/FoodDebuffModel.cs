/*
 * Turns the empty time of the slots that share the debuff's tag into one on/off state for the
 * character's level. Nothing here runs by itself: hunger begins only when Update or SetLevel is
 * called after the time is up, while a food change in a slot can end it at once through EndIfFed.
 */
namespace Murvel.Model.Characters;

/// <summary>A character's hunger or thirst. Nothing of it is saved: it follows from when the slots became empty.</summary>
public sealed class FoodDebuffModel
{
    private readonly List<FoodSlotModel> _slots;

    public FoodDebuffModel(FoodDebuffDescription description, IEnumerable<FoodSlotModel> slots)
    {
        Description = description;
        _slots = [.. slots.Where(slot => slot.Description.Tag == description.SlotTag)];
        foreach (var slot in _slots)
            slot.OnFoodChanged += EndIfFed;
        SetLevel(0);
    }

    public event Action? OnChanged;

    public FoodDebuffDescription Description { get; }
    public bool IsActive { get; private set; }

    /// <summary>The modifier for the character's level.</summary>
    public FoodDebuffModifierDescription? ModifierDescription { get; private set; }

    public void SetLevel(int level)
    {
        ModifierDescription = Description.GetModifier(level);
        Update();
    }

    public void Update()
    {
        // Acts only when the state differs, so listeners hear one event per change however often
        // this is called.
        if (IsStarved() == IsActive)
            return;

        IsActive = !IsActive;
        OnChanged?.Invoke();
    }

    private void EndIfFed()
    {
        if (IsActive)
            Update();
    }

    private bool IsStarved()
    {
        if (ModifierDescription is not { Disabled: false } modifier)
            return false;

        // A filled slot reports 0 seconds, so with a positive activation time one filled slot is
        // enough to hold the debuff off.
        foreach (var slot in _slots)
        {
            if (slot.TimeSinceEnded < modifier.ActivationTime)
                return false;
        }

        return true;
    }
}
