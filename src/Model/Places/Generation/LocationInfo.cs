using Murvel.Model.Core;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Places;

/// <summary>What a generation run knows of its location.</summary>
public sealed record LocationInfo(
    string LocationId, Version LocationVersion, SimpleGrid ChunksGrid, SimpleGrid BuildingsGrid, SimpleGrid ObjectsGrid, GenNode? RootNode);
