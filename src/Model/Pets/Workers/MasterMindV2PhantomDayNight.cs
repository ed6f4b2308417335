using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>The moment for which a plan is made.</summary>
public readonly record struct MasterMindV2PhantomDayNight(
    DayNightTimeModel DayNight, float CurrentTime24, DayNightTimeLogicStateDescription CurrentLogicTimeState, double TsNow);
