using Murvel.Shared.Network;

namespace Murvel.Model.Core;

/// <summary>Facts about the running client.</summary>
/// <param name="Client">The product's id.</param>
/// <param name="BuildVersion">Three numbers, such as "1.42.3".</param>
/// <param name="CurrentPlatform">What the design data filters on.</param>
public sealed record WorldInstanceInfo(
    string Client, int BuildNumber, string BuildVersion, string CurrentPlatform, TypeSocial ConfiguredSocialType);
