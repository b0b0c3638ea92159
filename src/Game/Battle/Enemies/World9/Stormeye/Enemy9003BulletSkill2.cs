namespace Game.Battle;

/// <summary>Stormeye: a feather of <see cref="Enemy9003Skill2Task"/>, which turns it in flight.</summary>
public sealed class Enemy9003BulletSkill2 : BulletSimpleDamageObject;
