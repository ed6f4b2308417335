/*
 * Sets the shared variable to null; the building it referred to is not changed here.
 */
using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Buildings;

/// <summary>Empties a variable.</summary>
public sealed class BrkClearBuildingVariable : SimpleAction
{
    public SharedBrkBuildingVariable variable = new();

    protected override void Apply() => variable.Unwrap = null;
}
