namespace Murvel.Model.Characters;

/// <summary>The share of damage absorbed, by the element of the weapon.</summary>
public sealed class ElementResistanceStatModel : KeyedStatModel<ElementDescription>
{
    public float GetResistanceAmount(ElementDescription? element) => GetSum(element);

    protected override float Sum(List<DynamicModifier> modifiers) => (float)modifiers.Sum(modifier => (double)modifier.Modifier);
}
