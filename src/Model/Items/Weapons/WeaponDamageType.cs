namespace Murvel.Model.Items;

/// <summary>Decides which typed resistance meets a hit.</summary>
public enum WeaponDamageType
{
    None = 0,
    Firearm = 1,
    Steelarm = 2,
    Animal = 3,
    Bow = 4,
}
