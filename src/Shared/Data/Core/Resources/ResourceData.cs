using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>An amount that the player owns: one record per resource.</summary>
public partial class ResourceData;
