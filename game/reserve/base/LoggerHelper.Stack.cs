using System.Diagnostics;

namespace Orvelund.Game;

partial class LoggerHelper
{
    /// <summary>Who called the method that asks: "RoomUpdateSystem.SysUpdate(): ".</summary>
    public static string GetStackInfo() => new StackFrame(2).GetMethod() is { } method ? $"{method.DeclaringType?.Name}.{method.Name}(): " : "";
}
