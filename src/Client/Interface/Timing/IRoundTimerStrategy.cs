using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>What a round timer shows. All answers are read from the models when they are asked for.</summary>
public interface IRoundTimerStrategy : ITooltipInfoProvider
{
    /// <summary>It is shown once instead of being kept up to date.</summary>
    bool IsPaused { get; }

    bool IsWarning { get; }

    bool IsDisabled { get; }

    /// <summary>0 to 1.</summary>
    float GetFillAmount();

    string GetText();
}
