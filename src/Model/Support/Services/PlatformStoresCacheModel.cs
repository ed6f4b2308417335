using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Support;

/// <summary>Holds what was last heard from the platform stores, and the model that gets it saved.</summary>
public sealed record PlatformStoresCacheModel(PlatformStoresCache Data, DemandingSaveModel DemandingSave);
