using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Reports the end of the soft tutorial to analytics.</summary>
[TypeKey<IReward>("send_finish_soft_tutorial_analytics")]
public sealed class SendFinishSoftTutorialReward(RawNode node) : ActionReward(node)
{
    protected override void Apply(IEntity entity, World world) => world.Providers.Analytics.SendSoftTutorialFinish();
}
