namespace Murvel.Model.Home;

/// <summary>What the pointer picks in the builder's scene.</summary>
public enum BuilderSelectorType
{
    All,
    None,
    Building,
}
