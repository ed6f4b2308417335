using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>An amount that the player owns: one record per resource.</summary>
[JsonInclude("static_resource", typeof(StaticResourceData))]
[JsonInclude("recovery_resource", typeof(RecoveryResourceData))]
[JsonInclude("limited_resource", typeof(LimitedResourceData))]
[JsonInclude("hardpoint_resource", typeof(HardPointResourceData))]
[JsonInclude("expiring_resource", typeof(ExpiringResourceData))]
[JsonInclude("consumable_resource", typeof(ConsumableResourceData))]
public class ResourceData;
