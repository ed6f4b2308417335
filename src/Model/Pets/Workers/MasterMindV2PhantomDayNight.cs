namespace Murvel.Model.Pets.Workers;

/// <summary>The moment for which a plan is made.</summary>
public readonly record struct MasterMindV2PhantomDayNight(
    DayNightTimeModel DayNight, float CurrentTime24, DayNightTimeLogicStateDescription CurrentLogicTimeState, double TsNow);
