namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<AmountContainer> Amounts => field ??= Keyed<AmountContainer>("amounts");

    public Descriptions<RequirementContainer> Requirements => field ??= Keyed<RequirementContainer>("requirements");

    public Descriptions<RewardContainer> Rewards => field ??= Keyed<RewardContainer>("rewards");

    public Descriptions<ResourceDescription> Resources => field ??= Typed<ResourceDescription>("resources");

    public Descriptions<ResourceViewDescription> ResourceViewDescriptions => field ??= Keyed<ResourceViewDescription>("resources_view");

    public BuiltInResourceViewsDescription BuiltInResourceViews => field ??= new(this);

    public Descriptions<CoinTypeDescription> CoinTypes => field ??= Keyed<CoinTypeDescription>("coin_types");

    public Descriptions<CoinDefinitionDescription> CoinDefinitions => field ??= Typed<CoinDefinitionDescription>("coin_definitions");
}
