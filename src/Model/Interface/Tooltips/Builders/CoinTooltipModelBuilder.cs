/*
 * Builds a coin's tooltip from the name and description of its type, and returns null for a coin
 * without a type.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Model.Interface;

/// <summary>The tooltip of a currency.</summary>
public static class CoinTooltipModelBuilder
{
    public static TooltipModel? Build(World world, CoinDefinitionDescription coin) =>
        coin.CoinType is { } type ? TooltipModel.BuildFromTermText(type.Name, type.Description, world) : null;
}
