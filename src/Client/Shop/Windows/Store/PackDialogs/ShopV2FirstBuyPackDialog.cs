using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>The offer for a first purchase.</summary>
[TypeKey<DialogController>("shop_v2_fbo_pack")]
public sealed class ShopV2FirstBuyPackDialog : ShopV2HostedPackDialog;
