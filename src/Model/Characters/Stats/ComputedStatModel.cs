namespace Murvel.Model.Characters;

/// <summary>A stat that keeps each of its inputs apart and recomputes its cached amount whenever one of them is set.</summary>
public abstract class ComputedStatModel
{
    public abstract void UpdateAmount();

    protected void SetInput<T>(ref T input, T value)
    {
        input = value;
        UpdateAmount();
    }

    protected void SetModifier(ref List<DynamicModifier>? list, object owner, float value)
    {
        DynamicModifier.GetDynamicModifier(ref list, owner).Modifier = value;
        UpdateAmount();
    }

    protected void SetValue(ref List<DynamicModifier>? list, object owner, int value)
    {
        DynamicModifier.GetDynamicModifier(ref list, owner).Value = value;
        UpdateAmount();
    }

    protected void ResetModifier(ref List<DynamicModifier>? list, object owner)
    {
        DynamicModifier.ResetDynamicModifier(ref list, owner);
        UpdateAmount();
    }
}
