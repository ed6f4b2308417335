using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Enumerators;

/// <summary>Goes through what can be used in the location.</summary>
public class BrkEnumerateLocationUseTargets : LocationEnumerator<IUseTargetController, SharedBrkUseTargetVariable>
{
    protected override IReadOnlyList<IUseTargetController> Source => Context.LocationController.UseTargets;
}
