/*
 * Adds the receiving building's server id to a stashed contribution; StashRequestData carries the
 * items themselves.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("building_collection")]
public sealed class BuildingCollectionStashRequestData : StashRequestData
{
    [JsonName("building_server_instance_id")] public string? BuildingServerInstanceId;
}
