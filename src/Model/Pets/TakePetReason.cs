namespace Murvel.Model.Pets;

/// <summary>Whether a pet can be taken along from where it lives, and why not.</summary>
public enum TakePetReason
{
    CanTake = 0,
    NoFood = 1,
    EnclosureOverloaded = 2,
    PetIsAdapting = 3,
    PetIsBreeding = 4,
    TakePetFromBreeding = 5,
    PetIsGrowingUp = 6,
    TooFar = 7,
    IsActive = 8,
    NotEmptyInventoryForCurrentPet = 9,
    Disabled = 10,
}
