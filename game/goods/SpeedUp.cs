namespace Orvelund.Game;

/// <summary>What it costs to finish at once what takes time. The last moments are free.</summary>
public static class SpeedUp
{
    public static uint CalculateRoomSpeedUpCost(int secondsLeft) => _Cost(secondsLeft, EParam.FreeRoomSeconds);
    public static uint CalculateDwellerSpeedUpCost(int secondsLeft) => _Cost(secondsLeft, EParam.FreeLessonSeconds);

    static uint _Cost(int left, EParam free)
    {
        int paid = left - _Param(free);
        return paid <= 0 ? 0 : (uint)(_Param(EParam.SkipPrice) * (int)Math.Ceiling(paid / (double)Math.Max(1, _Param(EParam.SkipSeconds))));
    }
    static int _Param(EParam param) => (int)TableHelper.GetParam(param);
}
