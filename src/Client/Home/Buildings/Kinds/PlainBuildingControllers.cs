namespace Murvel.Client.Home;

// The kinds that add nothing but their use tag.

/// <summary>A bed.</summary>
public sealed class SpawnPointBuildingController : DecorationBuildingController;

/// <summary>The player's own house.</summary>
public sealed class PersonalTentBuildingController : BuildingController
{
    public override string ControllerTag => "personal_tent";
}

public sealed class MergerBuildingController : BuildingController
{
    public override string ControllerTag => "merger";
}

/// <summary>Shows how far the player's records go. They are read in their own window, not here: all that it wants is to be repaired.</summary>
public sealed class PetodexBuildingController : BuildingController
{
    public override string ControllerTag => Model is { IsBroken: true } ? "repair" : "petodex";

    protected override bool IsOnlyRepaired => true;
}

/// <summary>A desk for the pets' papers. Nobody works there.</summary>
public sealed class PetConsoleBuildingController : BuildingController
{
    public override string ControllerTag => Model is { IsBroken: true } ? "repair" : "pet_console";

    protected override bool IsOnlyRepaired => true;
}

/// <summary>It has tiers, and can't be used.</summary>
public class GredeableBuildingController : BuildingController
{
    public override string? ControllerTag => null;

    public override bool CheckUse() => false;
}
