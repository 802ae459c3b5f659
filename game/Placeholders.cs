namespace Orvelund.Game;

// The least of what is still on its way. Whoever lands the real type deletes it here.
public abstract class GameSystemBase;
public abstract class ObjectBase;
public abstract class DymanicObj : ObjectBase;
public class SkillInst;
public class SkillBindObjBullet;
