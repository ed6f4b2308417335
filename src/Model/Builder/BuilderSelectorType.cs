namespace Murvel.Model.Builder;

/// <summary>What the pointer picks in the builder's scene.</summary>
public enum BuilderSelectorType
{
    All,
    None,
    Building,
}
