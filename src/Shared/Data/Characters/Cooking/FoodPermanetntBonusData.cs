using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class FoodPermanetntBonusData
{
    /// <summary>When the bonus was gained; 0 before.</summary>
    [JsonName("ts")] public double Ts;

    /// <summary>A <see cref="FoodPermanentBonusNotification"/>.</summary>
    [JsonName("notification")] public int Notification;
}
