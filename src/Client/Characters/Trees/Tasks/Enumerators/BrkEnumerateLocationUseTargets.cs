using Murvel.Client.Places;

namespace Murvel.Client.Characters;

/// <summary>Goes through what can be used in the location.</summary>
public class BrkEnumerateLocationUseTargets : LocationEnumerator<IUseTargetController, SharedBrkUseTargetVariable>
{
    protected override IReadOnlyList<IUseTargetController> Source => Context.LocationController.UseTargets;
}
