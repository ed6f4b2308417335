namespace Murvel.Shared.Data;

/// <summary>
/// Makes the empty record that a thing of the game saves its state in, chosen by the "type" of its design. Records register
/// themselves with a <see cref="Serialization.RecordKindAttribute"/>, and a type that none is for gets the base one.
/// </summary>
public static partial class DataFactory
{
    /// <summary>Modules of every type save the same.</summary>
    public static BuildingModuleData CreateBuildingModuleData(string? type) => new();
}
