using Murvel.Model.Core;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

public static class TextRewardInfoExtension
{
    /// <summary>Shows how much of a reward there is, or how long it lasts.</summary>
    /// <param name="showOne">Also for a single piece.</param>
    public static void SetSingleRewardInfo(this Text text, SingleRewardInfo? info, bool showOne)
    {
        if (info is not { ShowAmount: true, Amount: not 0 } || (info.Amount == 1 && !showOne))
            text.Value = "";
        else if (info.AmountIsTimer)
            text.SetTimePeriod(info.Amount);
        else
            text.Value = info.Amount.ToStringLookup();
    }
}
