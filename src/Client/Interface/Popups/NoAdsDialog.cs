using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>There is no advert or offer to show.</summary>
[TypeKey<DialogController>("no_ads")]
public sealed class NoAdsDialog : NoticeDialog;
