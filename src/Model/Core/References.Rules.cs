/*
 * Provides the named amounts, requirements and rewards, and the resources and coins, each built on
 * first read and kept.
 */
using Murvel.Model.Shop;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<AmountContainer> Amounts => field ??= CreateDescriptions<AmountContainer>("amounts");

    public Descriptions<RequirementContainer> Requirements => field ??= CreateDescriptions<RequirementContainer>("requirements");

    public Descriptions<RewardContainer> Rewards => field ??= CreateDescriptions<RewardContainer>("rewards");

    /// <summary>
    /// Typed, like the coin definitions, so the table can mix subclasses, while the views of the
    /// resources are a separate table.
    /// </summary>
    public Descriptions<ResourceDescription> Resources => field ??= CreateTypedDescriptions<ResourceDescription>("resources");

    public Descriptions<ResourceViewDescription> ResourceViewDescriptions =>
        field ??= CreateDescriptions<ResourceViewDescription>("resources_view");

    /// <summary>
    /// Assembled from this References and not from a source of its own, so it has no table name to
    /// keep in step.
    /// </summary>
    public BuiltInResourceViewsDescription BuiltInResourceViews => field ??= new(this);

    public Descriptions<CoinTypeDescription> CoinTypes => field ??= CreateDescriptions<CoinTypeDescription>("coin_types");

    public Descriptions<CoinDefinitionDescription> CoinDefinitions =>
        field ??= CreateTypedDescriptions<CoinDefinitionDescription>("coin_definitions");
}
