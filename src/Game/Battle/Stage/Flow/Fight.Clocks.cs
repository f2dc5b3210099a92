namespace Lantern.Game.Battle.Stage;

// The time of the battle and the advance of the two sides. All of it stands still during a pause.
public partial class Fight
{
    /// <summary>What <see cref="leftTimer"/> reads before the battle has an end time.</summary>
    private const int NoLimit = 400;

    /// <summary>The full distance between the two sides.</summary>
    public static float ActualDistance = 10;

    public float startTimer = -1, endTimer = -1;
    public float startMonsterMoveTime = -1, startPlayerMoveTime = -1;

    /// <summary>The gaps at which the sides stop advancing.</summary>
    public float minMonsterDistance = 10, minPlayerDistance = 10;

    /// <summary>The divisors of the two distance bars.</summary>
    public float monsterDis = 5, playerDis = 5;

    private float _pauseTime = -1;
    private float _monsterSpeed, _playerSpeed;
    private float _actualMonsterDistance, _actualPlayerDistance;

    /// <summary>The game clock, held at the moment of a pause. Writing a time pauses; writing -1 resumes.</summary>
    public float fightTime
    {
        get => _pauseTime > 0 ? _pauseTime : Now.Game;
        set
        {
            if (value <= 0 && _pauseTime > 0) LeaveOut(Now.Game - _pauseTime);
            _pauseTime = value;
        }
    }

    public int leftTimer => endTimer > 0 ? (int)(endTimer - fightTime) : NoLimit;
    public float elapsedTime => Since(startTimer);
    public float monsterMoveTime => Since(startMonsterMoveTime);
    public float playerMoveTime => Since(startPlayerMoveTime);

    public float monsterSpeed
    {
        get => _monsterSpeed;
        set
        {
            if (value > 0) startMonsterMoveTime = fightTime;
            else _actualMonsterDistance = actualMonsterDistance;
            _monsterSpeed = Math.Max(value, 0);
        }
    }

    public float playerSpeed
    {
        get => _playerSpeed;
        set
        {
            if (value > 0) startPlayerMoveTime = fightTime;
            else _actualPlayerDistance = actualPlayerDistance;
            _playerSpeed = Math.Max(value, 0);
        }
    }

    public float actualMonsterDistance => _actualMonsterDistance + _monsterSpeed * monsterMoveTime;
    public float actualPlayerDistance => _actualPlayerDistance + _playerSpeed * playerMoveTime;
    public float actualDistance => ActualDistance - actualMonsterDistance - actualPlayerDistance;

    /// <summary>So many seconds count neither for the time limit nor for what the fight has lasted.</summary>
    public void LeaveOut(float seconds)
    {
        if (startTimer > 0) startTimer += seconds;
        if (endTimer > 0) endTimer += seconds;
    }

    private float Since(float start) => start > 0 ? Math.Max(fightTime - start, 0) : 0;
}
