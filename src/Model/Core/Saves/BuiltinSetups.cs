/*
 * Looks up six setups by fixed id on construction, so the collection must be filled first, as
 * DemandingSaveDescription does.
 */
namespace Murvel.Model.Core;

/// <summary>The save demands that the game itself files.</summary>
public sealed class BuiltinSetups(Descriptions<Setup> setups)
{
    public Setup Default { get; } = setups["default"];

    public Setup Start { get; } = setups["start"];

    public Setup Logic { get; } = setups["logic"];

    public Setup Shop { get; } = setups["shop"];

    public Setup ShopIntention { get; } = setups["shop_intention"];

    public Setup ServerResource { get; } = setups["server_resource"];
}
