using System.Globalization;
using Lobbyhop.Host.Drawing;

/// <summary>Small helpers for pictures and for the device's day.</summary>
public static class Utility
{
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    public static string GetAvatarHero(int idHero) => "head" + idHero;

    /// <summary>The image keeps its picture if the common atlas has none of that name.</summary>
    public static void GetSpriteCommon(Image imgSet, string sprName)
    {
        if (imgSet.Alive && CommonResources.GetSpriteCommonAtlas(sprName) is { } sprite) imgSet.Sprite = sprite;
    }

    /// <summary>Whether that date's day or month is not today's; the year is not compared. Throws if the text is no date.</summary>
    public static bool IsNextDay(string time)
    {
        var then = DateTime.Parse(time, CultureInfo.InvariantCulture);
        var now = Now;
        return then.Day != now.Day || then.Month != now.Month;
    }

    /// <summary>The time until midnight, rounded up: at 13:30 there are 11 hours left.</summary>
    public static int GetTimeRemainOffDay(TimeType typeTime) => typeTime switch
    {
        TimeType.Hour => 24 - Now.Hour,
        TimeType.Minute => 1440 - (int)Now.TimeOfDay.TotalMinutes,
        _ => 86400 - (int)Now.TimeOfDay.TotalSeconds,
    };
}
