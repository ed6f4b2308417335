/*
 * Sets the shared variable to null, so that tasks reading it later find no building.
 */
namespace Murvel.Client.Characters;

/// <summary>Empties a variable.</summary>
public sealed class BrkClearBuildingVariable : SimpleAction
{
    public SharedBrkBuildingVariable variable = new();

    protected override void Apply() => variable.Unwrap = null;
}
