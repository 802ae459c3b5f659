using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Has its place among the systems. The skills themselves belong to those who use them.</summary>
public sealed class SkillSystem : GameSystemBase { public static SkillSystem Instance => App.Current.Single<SkillSystem>(); }
