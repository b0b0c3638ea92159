namespace Game.Modes;

/// <summary>The lessons of the tutorial battle; each event starts one.</summary>
public static class TutorialEvents
{
    extension(EventKey)
    {
        public static EventKey TutMove => new(1000);
        public static EventKey TutRun => new(1001);
        public static EventKey TutJump => new(1002);
        public static EventKey TutHoldJump => new(1003);
        public static EventKey TutShoot => new(1004);
        public static EventKey TutJumpPlatform => new(1005);
        public static EventKey TutDescend => new(1006);
        public static EventKey TutDoubleJump => new(1007);

        /// <summary>Shows and hides the hint for one control: its key caps, or the hand on it.</summary>
        public static EventKey<EHandTut> ShowHandTut => new(1008);
        public static EventKey<EHandTut> HideHandTut => new(1009);
    }
}
