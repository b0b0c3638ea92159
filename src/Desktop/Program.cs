/*
 * Hands the command line to GameProgram.Run, whose result becomes the exit code.
 */
using Desktop;

return GameProgram.Run(args);
