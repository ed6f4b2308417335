using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Worlds;

/// <content>Rules written in place, and what the server would tell of the player's purchases.</content>
public sealed partial class TestWorld
{
    /// <summary>A reward, requirement or amount from its JSON.</summary>
    public T Rule<T>(string json) => References.BuildTypedDescription<T>(JSONUtil.ReadJsonUnwrap(json));

    /// <summary>Awards a reward that is given as JSON; to the player, unless there is another target.</summary>
    public IRewardResult Award(string json, IEntity? target = null) => Rule<IReward>(json).Award(target ?? Player, World);

    public bool Holds(string json, IEntity? target = null) => Rule<IRequirement>(json).Check(target ?? Player, World);

    public double Generate(string json, IEntity? target = null) => Rule<IAmount>(json).Generate(target ?? Player, World);

    /// <summary>Has a VIP end so many seconds from now.</summary>
    public void SetVip(double seconds, string id = VipsModel.GlobalVipId) =>
        Player.Vips.ProcessStates([new VipState(id, Clock.Now + seconds, IsFree: false)]);
}
